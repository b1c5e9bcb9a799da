/*
 * Keeps a framebuffer whose colour goes into a texture. Both clear and draw work through the
 * renderer's drawInto, and need an init that succeeded.
 */
#include "engine/scene/RenderTarget.h"

#include "engine/render/Renderer.h"
#include "engine/scene/Node.h"

#include <GLES2/gl2.h>

RenderTarget* RenderTarget::create(int width, int height)
{
    return created(new RenderTarget, width, height);
}

bool RenderTarget::init(int width, int height)
{
    m_texture = Texture::create(nullptr, PixelFormat::RGBA8888, width, height);
    if (!m_texture || !Renderer::get().hasContext()) return false;
    glGenFramebuffers(1, &m_framebuffer);
    bool works = false;
    Renderer::get().drawInto(m_framebuffer, m_texture->getSize(), [&] {
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, m_texture->getName(), 0);
        works = glCheckFramebufferStatus(GL_FRAMEBUFFER) == GL_FRAMEBUFFER_COMPLETE;
    });
    // The texture was created without pixels, so it is cleared before anyone sees it.
    if (works) clear();
    return works;
}

RenderTarget::~RenderTarget()
{
    // GL calls need a context, so without one there is nothing to delete here.
    if (m_framebuffer && Renderer::get().hasContext()) glDeleteFramebuffers(1, &m_framebuffer);
}

void RenderTarget::clear()
{
    Renderer::get().drawInto(m_framebuffer, m_texture->getSize(), [] {
        glClearColor(0, 0, 0, 0);
        glClear(GL_COLOR_BUFFER_BIT);
    });
}

void RenderTarget::draw(Node* node)
{
    Renderer::get().drawInto(m_framebuffer, m_texture->getSize(), [node] {
        // The inverse cancels what the parent's world transform adds, which leaves the node's own
        // place in its parent.
        if (Node* parent = node->getParent())
            Renderer::get().setWorldTransform(parent->getWorldTransform().inverse());
        node->visit();
    });
}
