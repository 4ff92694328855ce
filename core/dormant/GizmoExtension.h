#pragma once

// Marks a capsule for an editor. The game draws none.
class GizmoExtension : public Component {
public:
    static void DrawWireCapsule(Vec3 /*pos*/, float /*radius*/, float /*height*/, Color) {}
};
