#include "core/dormant/GizmoExtension.h"

COMPONENT(GizmoExtension);
