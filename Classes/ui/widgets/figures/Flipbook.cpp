/*
 * Keeps the file names in a queue. Each turn takes the front name, shows its picture and puts the
 * name back at the end. The destructor removes the textures of the names still queued.
 */
#include "ui/widgets/figures/Flipbook.h"

#include "common/text/Format.h"
#include "engine/render/TextureCache.h"

Flipbook* Flipbook::create(const std::string& format, int first, int last)
{
    return created(new Flipbook, format, first, last);
}

Flipbook::~Flipbook()
{
    for (const std::string& file : m_files) TextureCache::get().remove(file);
}

bool Flipbook::init(const std::string& format, int first, int last)
{
    for (int number = first; number <= last; ++number) m_files.push_back(formatText(format, number));
    // Shows the first picture now instead of after the first tenth of a second.
    turn();
    schedule(&Flipbook::turn, 0.1f);
    return true;
}

// A missing picture is left out.
void Flipbook::turn()
{
    while (!m_files.empty())
    {
        const std::string file = m_files.front();
        m_files.pop_front();
        SpriteFrame* picture = SpriteFrame::create(file);
        // A name that fails isn't queued again, so the loop ends even if no picture loads.
        if (!picture) continue;
        m_files.push_back(file);
        return setFrame(picture);
    }
}
