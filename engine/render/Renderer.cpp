#include "engine/render/Renderer.h"

#include "engine/scene/View.h"

#include <GLES2/gl2.h>

#include <cstddef>

static_assert(sizeof(Vertex) == 20);

Renderer::Renderer() : m_quads(new Quad[Capacity]) {}

Renderer& Renderer::get()
{
    static auto& renderer = *new Renderer;
    return renderer;
}

void Renderer::start()
{
    m_hasContext = true;
    m_standardProgram = Program::createStandard();
    const uint32_t white = 0xffffffff;
    m_white = Texture::create(&white, PixelFormat::RGBA8888, 1, 1);

    std::vector<uint16_t> indices;
    indices.reserve(Capacity * 6);
    for (int first = 0; first < Capacity * 4; first += 4)
        for (int corner : {0, 1, 2, 3, 2, 1}) indices.push_back(uint16_t(first + corner));
    glGenBuffers(1, &m_vertexBuffer);
    glGenBuffers(1, &m_indexBuffer);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, m_indexBuffer);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, indices.size() * sizeof indices[0], indices.data(), GL_STATIC_DRAW);
}

void Renderer::stop()
{
    m_count = 0;
    m_texture = nullptr;
    m_program = nullptr;
    m_white = nullptr;
    m_standardProgram = nullptr;
    glDeleteBuffers(1, &m_vertexBuffer);
    glDeleteBuffers(1, &m_indexBuffer);
    m_hasContext = false;
}

void Renderer::beginFrame()
{
    m_drawCalls = 0;
    if (!m_hasContext || m_dry) return;
    Rect viewport = View::get().getViewport();
    glViewport(int(viewport.x), int(viewport.y), int(viewport.width), int(viewport.height));
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
}

void Renderer::endFrame()
{
    flush();
}

void Renderer::setWorldTransform(const Transform& transform)
{
    flush();
    m_world = transform;
}

void Renderer::flush()
{
    int count = std::exchange(m_count, 0);
    if (count == 0) return;
    ++m_drawCalls;
    if (!m_hasContext || m_dry) return;

    Size design = View::get().getDesignSize();
    float x = 2 / design.width, y = 2 / design.height;
    const float matrix[16] = {
        m_world.a * x,
        m_world.b * y,
        0,
        0,   //
        m_world.c * x,
        m_world.d * y,
        0,
        0,   //
        0,
        0,
        1,
        0,   //
        m_world.tx * x - 1,
        m_world.ty * y - 1,
        0,
        1};
    (m_program ? m_program : m_standardProgram.get())->use(matrix);
    glBindTexture(GL_TEXTURE_2D, (m_texture ? m_texture : m_white.get())->getName());
    glEnable(GL_BLEND);
    glBlendFunc(m_blend.source, m_blend.destination);

    glBindBuffer(GL_ARRAY_BUFFER, m_vertexBuffer);
    glBufferData(GL_ARRAY_BUFFER, count * sizeof(Quad), m_quads.get(), GL_STREAM_DRAW);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, m_indexBuffer);
    auto attribute = [](int slot, int size, unsigned type, bool normalized, std::size_t offset) {
        glEnableVertexAttribArray(slot);
        glVertexAttribPointer(slot, size, type, normalized, sizeof(Vertex), reinterpret_cast<void*>(offset));
    };
    attribute(0, 2, GL_FLOAT, false, offsetof(Vertex, position));
    attribute(1, 4, GL_UNSIGNED_BYTE, true, offsetof(Vertex, color));
    attribute(2, 2, GL_FLOAT, false, offsetof(Vertex, picture));
    glDrawElements(GL_TRIANGLES, count * 6, GL_UNSIGNED_SHORT, nullptr);
}

void Renderer::forget(const Object* textureOrProgram)
{
    if (textureOrProgram != m_texture && textureOrProgram != m_program) return;
    flush();
    m_texture = nullptr;
    m_program = nullptr;
}

void Renderer::fillRect(const Rect& world, Color4 color)
{
    color = premultiplied(color);
    add({{{world.x, world.y}, color, {}},
         {{world.right(), world.y}, color, {}},
         {{world.x, world.top()}, color, {}},
         {{world.right(), world.top()}, color, {}}},
        nullptr);
}

void Renderer::drawLine(Point from, Point to, Color4 color, float width)
{
    float length = distance(from, to);
    if (length == 0) return;
    color = premultiplied(color);
    Point side = Point{from.y - to.y, to.x - from.x} * (width / 2 / length);
    add({{from - side, color, {}}, {to - side, color, {}}, {from + side, color, {}}, {to + side, color, {}}},
        nullptr);
}

void Renderer::pushClip(const Rect& pixels)
{
    flush();
    m_clips.push_back(m_clips.empty() ? pixels : pixels.cutBy(m_clips.back()));
    applyClip();
}

void Renderer::popClip()
{
    flush();
    if (!m_clips.empty()) m_clips.pop_back();
    applyClip();
}

void Renderer::applyClip()
{
    if (!m_hasContext || m_dry) return;
    if (m_clips.empty())
    {
        glDisable(GL_SCISSOR_TEST);
        return;
    }
    const Rect& clip = m_clips.back();
    glEnable(GL_SCISSOR_TEST);
    glScissor(int(clip.x), int(clip.y), int(clip.width), int(clip.height));
}
