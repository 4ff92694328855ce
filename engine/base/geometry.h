#pragma once
#include <algorithm>
#include <cmath>

inline constexpr float Pi = 3.14159265f;

struct Vec2 {
    float x = 0, y = 0;
    bool operator==(const Vec2&) const = default;
    friend Vec2 operator+(Vec2 a, Vec2 b) { return {a.x + b.x, a.y + b.y}; }
    friend Vec2 operator-(Vec2 a, Vec2 b) { return {a.x - b.x, a.y - b.y}; }
    friend Vec2 operator*(Vec2 a, float by) { return {a.x * by, a.y * by}; }
    float Length() const { return std::sqrt(x * x + y * y); }
};

struct Vec3 {
    float x = 0, y = 0, z = 0;
    constexpr Vec3() = default;
    constexpr Vec3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
    constexpr explicit Vec3(Vec2 flat, float z = 0) : x(flat.x), y(flat.y), z(z) {}
    constexpr operator Vec2() const { return {x, y}; }
    bool operator==(const Vec3&) const = default;
    friend Vec3 operator+(Vec3 a, Vec3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
    friend Vec3 operator-(Vec3 a, Vec3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
    friend Vec3 operator*(Vec3 a, float by) { return {a.x * by, a.y * by, a.z * by}; }
    float Length() const { return std::sqrt(x * x + y * y + z * z); }
};

struct Rect {
    float x = 0, y = 0, width = 0, height = 0;
    bool operator==(const Rect&) const = default;
    Vec2 Center() const { return {x + width / 2, y + height / 2}; }
    float Right() const { return x + width; }
    float Bottom() const { return y + height; }
    Rect Inset(float by) const { return {x + by, y + by, width - 2 * by, height - 2 * by}; }
    Rect Within(Rect other) const {  // what both cover
        float left = std::max(x, other.x), top = std::max(y, other.y);
        return {left, top, std::max(std::min(Right(), other.Right()) - left, 0.f),
                std::max(std::min(Bottom(), other.Bottom()) - top, 0.f)};
    }
    bool Contains(Vec2 point) const {
        return point.x >= x && point.x < x + width && point.y >= y && point.y < y + height;
    }
};

// Moves, turns and stretches the plane: where its axes and its origin go.
struct Matrix {
    Vec2 right{1, 0}, up{0, 1}, origin;

    static Matrix Of(Vec2 position, float degrees, Vec2 scale) {
        if (degrees == 0) return {{scale.x, 0}, {0, scale.y}, position};
        float sine = std::sin(degrees * (Pi / 180)), cosine = std::cos(degrees * (Pi / 180));
        return {Vec2{cosine, sine} * scale.x, Vec2{-sine, cosine} * scale.y, position};
    }
    Vec2 Turn(Vec2 way) const { return right * way.x + up * way.y; }
    Vec2 operator*(Vec2 point) const { return origin + Turn(point); }
    Matrix operator*(const Matrix& inner) const { return {Turn(inner.right), Turn(inner.up), *this * inner.origin}; }
    Rect Around(Rect rect) const {  // the upright rectangle around where it goes
        Vec2 middle = *this * rect.Center();
        float width = std::abs(right.x * rect.width) + std::abs(up.x * rect.height);
        float height = std::abs(right.y * rect.width) + std::abs(up.y * rect.height);
        return {middle.x - width / 2, middle.y - height / 2, width, height};
    }
    Matrix Inverse() const {
        float area = right.x * up.y - right.y * up.x, by = area == 0 ? 0 : 1 / area;
        Matrix back{Vec2{up.y, -right.y} * by, Vec2{-up.x, right.x} * by, {}};
        back.origin = back.Turn(origin) * -1;
        return back;
    }
};

template <class T> T Lerp(const T& from, const T& to, float way) { return from + (to - from) * way; }
