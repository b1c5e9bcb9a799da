/*
 * Batches quads into one buffer and hands each run with the same texture, program and blending to
 * GL as a single indexed draw. `setWorldTransform`, `pushClip`, `popClip` and `drawInto` flush
 * before they change state, so that waiting quads are drawn under the state they were added with.
 * `start` needs a current GL context and must come before any drawing. Without a context, or when
 * dry, `flush` still counts its draw calls but leaves GL alone.
 */
#include "engine/render/Renderer.h"

#include "engine/scene/View.h"

#include <GLES2/gl2.h>

#include <cstddef>

// `flush` describes this layout to GL: 8 bytes of position, 4 of colour and 8 of picture
// coordinates, without padding.
static_assert(sizeof(Vertex) == 20);

Renderer::Renderer() : m_quads(new Quad[Capacity]) {}

Renderer& Renderer::get()
{
    // Never deleted, so a texture destroyed while the program exits can still call `forget`.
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
    // Corners lie in the order of Quad's members, so 0 1 2 and 3 2 1 are its two triangles. The
    // last index is 16384 * 4 - 1 = 65535, the largest that 16 bits hold.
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
    // Released while m_hasContext is still true, because a texture's destructor deletes its GL
    // name only then.
    m_white = nullptr;
    m_standardProgram = nullptr;
    glDeleteBuffers(1, &m_vertexBuffer);
    glDeleteBuffers(1, &m_indexBuffer);
    m_hasContext = false;
}

void Renderer::beginFrame()
{
    m_drawCalls = 0;
    showFrame();
    if (!m_hasContext || m_dry) return;
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
}

void Renderer::endFrame()
{
    flush();
}

// Draws to the screen from now on.
void Renderer::showFrame()
{
    Size design = View::get().getDesignSize();
    // With a design width of 960, x = 480 becomes 480 * 2 / 960 - 1 = 0, the middle.
    m_projection = {2 / design.width, 0, 0, 2 / design.height, -1, -1};
    if (!m_hasContext || m_dry) return;
    Rect viewport = View::get().getViewport();
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    glViewport(int(viewport.x), int(viewport.y), int(viewport.width), int(viewport.height));
}

void Renderer::drawInto(unsigned framebuffer, Size size, const std::function<void()>& draw)
{
    flush();
    const bool dry = std::exchange(m_dry, false);   // a later frame may show it
    // The clips are in frame pixels and mean nothing in the framebuffer, so they are put aside
    // with the world until `draw` is done.
    auto clips = std::exchange(m_clips, {});
    Transform world = std::exchange(m_world, {});
    applyClip();
    glBindFramebuffer(GL_FRAMEBUFFER, framebuffer);
    glViewport(0, 0, int(size.width), int(size.height));
    // Upside down, since the first row of a texture is the upper one.
    m_projection = {2 / size.width, 0, 0, -2 / size.height, -1, 1};
    draw();
    flush();
    m_clips = std::move(clips);
    m_world = world;
    showFrame();
    applyClip();
    m_dry = dry;
}

void Renderer::setWorldTransform(const Transform& transform)
{
    flush();
    m_world = transform;
}

void Renderer::flush()
{
    // Reset even when nothing reaches GL; otherwise `add` would run past the end of m_quads.
    int count = std::exchange(m_count, 0);
    if (count == 0) return;
    ++m_drawCalls;
    if (!m_hasContext || m_dry) return;

    (m_program ? m_program : m_standardProgram.get())->use(m_projection * m_world);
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
    // With an index buffer bound, the null pointer means offset 0 in it.
    glDrawElements(GL_TRIANGLES, count * 6, GL_UNSIGNED_SHORT, nullptr);
}

void Renderer::forget(const Object* textureOrProgram)
{
    if (textureOrProgram != m_texture && textureOrProgram != m_program) return;
    // Drawn while the object is still as it was; clearing the raw pointers then keeps a later
    // flush from following them.
    flush();
    m_texture = nullptr;
    m_program = nullptr;
}

void Renderer::pushClip(const Rect& pixels)
{
    flush();
    Size frame = View::get().getFrameSize();
    // Each entry is already cut by those below it, so `applyClip` needs only the last.
    m_clips.push_back(pixels.cutBy(m_clips.empty() ? Rect{0, 0, frame.width, frame.height} : m_clips.back()));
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
