#pragma once

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"
#include "engine/render/Program.h"
#include "engine/render/Texture.h"

#include <functional>
#include <memory>
#include <vector>

struct Vertex
{
    Point position;   // in the world
    Color4 color;     // premultiplied
    Point picture;    // 0 to 1 from the upper left
};

struct Quad
{
    Vertex lowerLeft, lowerRight, upperLeft, upperRight;

    // A rectangle in one colour, where `place` puts it.
    static Quad box(const Transform& place, const Rect& rect, Color4 color, const Rect& picture = {})
    {
        Point corner = place({rect.x, rect.y});
        Point right{place.a * rect.width, place.b * rect.width};
        Point up{place.c * rect.height, place.d * rect.height};
        color = premultiplied(color);
        return {
            {corner, color, {picture.x, picture.top()}},
            {corner + right, color, {picture.right(), picture.top()}},
            {corner + up, color, {picture.x, picture.y}},
            {corner + right + up, color, {picture.right(), picture.y}}};
    }

    // A vertex in the quad: where it lies and what it shows, each from (0, 0) at the lower left to (1, 1).
    Vertex at(Point place, Point picture) const
    {
        auto within = [](Point corner, Point right, Point up, Point part) {
            return corner + (right - corner) * part.x + (up - corner) * part.y;
        };
        return {
            within(lowerLeft.position, lowerRight.position, upperLeft.position, place), lowerLeft.color,
            within(lowerLeft.picture, lowerRight.picture, upperLeft.picture, picture)};
    }
};

// OpenGL's numbers.
struct Blend
{
    unsigned source = 1, destination = 771;   // premultiplied alpha

    bool operator==(const Blend&) const = default;
};

// Collects quads and draws neighbours with the same program, texture and blending in one call.
class Renderer
{
public:
    static Renderer& get();

    // The GL context of the calling thread is ready, or about to go. Without one, textures have a size but no
    // picture and nothing is drawn.
    void start();
    void stop();
    bool hasContext() const { return m_hasContext; }
    Program* getStandardProgram() const { return m_standardProgram; }

    void beginFrame();
    void endFrame();
    // Where the world lies on the screen; the scene sets it.
    void setWorldTransform(const Transform& transform);
    const Transform& getWorldTransform() const { return m_world; }

    // A null texture stands for a plain white one, a null program for the standard one.
    void add(const Quad& quad, Texture* texture, Program* program = nullptr, Blend blend = {})
    {
        if (texture != m_texture || program != m_program || blend != m_blend || m_count == Capacity)
        {
            flush();
            m_texture = texture;
            m_program = program;
            m_blend = blend;
        }
        m_quads[m_count++] = quad;
    }
    void flush();                                  // draws what is collected; for whoever calls GL directly
    void forget(const Object* textureOrProgram);   // it is about to change or go

    // Clips to a rectangle in frame pixels from the lower left, cut to integers, within the clip that is set.
    void pushClip(const Rect& pixels);
    void popClip();

    // What `draw` does goes into the framebuffer, whose world is its own size.
    void drawInto(unsigned framebuffer, Size size, const std::function<void()>& draw);

    // For measurements: everything but the GL calls.
    void setDry(bool dry) { m_dry = dry; }
    int getDrawCalls() const { return m_drawCalls; }   // in this frame

private:
    static constexpr int Capacity = 16384;   // quads whose corners 16-bit indices reach

    Renderer();
    void showFrame();
    void applyClip();

    std::unique_ptr<Quad[]> m_quads;
    int m_count = 0;
    Texture* m_texture = nullptr;
    Program* m_program = nullptr;
    Blend m_blend;

    bool m_hasContext = false, m_dry = false;
    Transform m_world, m_projection;   // to the screen's design points, and on to GL's -1 to 1
    int m_drawCalls = 0;
    std::vector<Rect> m_clips;
    RefPtr<Program> m_standardProgram;
    RefPtr<Texture> m_white;
    unsigned m_vertexBuffer = 0, m_indexBuffer = 0;
};
