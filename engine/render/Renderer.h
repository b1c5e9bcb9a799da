#pragma once

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"
#include "engine/render/Program.h"
#include "engine/render/Texture.h"

struct Vertex
{
    Point position;   // in the world
    Color4 color;     // premultiplied
    Point picture;    // 0 to 1 from the upper left
};

struct Quad
{
    Vertex lowerLeft, lowerRight, upperLeft, upperRight;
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

    void beginFrame();
    void endFrame();
    // Where the world lies on the screen; the scene sets it.
    void setWorldTransform(const Transform& transform);
    const Transform& getWorldTransform() const { return m_world; }

    // Null stands for the plain white picture and for the standard program.
    void add(const Quad& quad, Texture* texture, Program* program = nullptr, Blend blend = {})
    {
        add(&quad, 1, texture, program, blend);
    }
    void add(const Quad* quads, int count, Texture* texture, Program* program = nullptr, Blend blend = {});
    void fillRect(const Rect& world, Color4 color);
    void drawLine(Point from, Point to, Color4 color, float width = 1);
    void flush();   // draws what is collected; for whoever calls GL directly

    // Clips to a rectangle in frame pixels from the lower left, cut to integers, within the clip that is set.
    void pushClip(const Rect& pixels);
    void popClip();

    // For measurements: everything but the GL calls.
    void setDry(bool dry);
    int getDrawCalls() const { return m_drawCalls; }   // since beginFrame

private:
    bool m_hasContext = false;
    Transform m_world;
    int m_drawCalls = 0;
};
