#pragma once

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"
#include "engine/render/Program.h"
#include "engine/render/Texture.h"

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
    void fillRect(const Rect& world, Color4 color);
    void drawLine(Point from, Point to, Color4 color, float width = 1);
    void flush();                                  // draws what is collected; for whoever calls GL directly
    void forget(const Object* textureOrProgram);   // it is about to go

    // Clips to a rectangle in frame pixels from the lower left, cut to integers, within the clip that is set.
    void pushClip(const Rect& pixels);
    void popClip();

    // For measurements: everything but the GL calls.
    void setDry(bool dry) { m_dry = dry; }
    int getDrawCalls() const { return m_drawCalls; }   // in this frame

private:
    static constexpr int Capacity = 16384;   // quads whose corners 16-bit indices reach

    Renderer();
    void applyClip();

    std::unique_ptr<Quad[]> m_quads;
    int m_count = 0;
    Texture* m_texture = nullptr;
    Program* m_program = nullptr;
    Blend m_blend;

    bool m_hasContext = false, m_dry = false;
    Transform m_world;
    int m_drawCalls = 0;
    std::vector<Rect> m_clips;
    RefPtr<Program> m_standardProgram;
    RefPtr<Texture> m_white;
    unsigned m_vertexBuffer = 0, m_indexBuffer = 0;
};
