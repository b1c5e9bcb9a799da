#include "tests/gallery/Gallery.h"

#include "engine/input/TouchDispatcher.h"
#include "engine/scene/Layer.h"
#include "engine/text/Label.h"

namespace
{
constexpr float TitleBottom = 600;

struct Page
{
    std::string title;
    void (*fill)(Node*);
};

std::vector<Page>& pages()
{
    static std::vector<Page> all;
    return all;
}

class Title : public Layer
{
public:
    explicit Title(Gallery* gallery) : m_gallery(gallery) {}
    void registerWithTouchDispatcher() override { TouchDispatcher::get().addTargeted(this, 0, true); }
    bool touchBegan(Touch* touch) override { return touch->getLocation().y >= TitleBottom; }
    void touchEnded(Touch*) override { m_gallery->turnPage(); }

private:
    Gallery* m_gallery;
};
}

GalleryPage::GalleryPage(const char* title, void (*fill)(Node*))
{
    auto& all = pages();
    auto place = std::ranges::upper_bound(all, std::string(title), {}, &Page::title);
    all.insert(place, {title, fill});
}

Gallery* Gallery::create()
{
    return created(new Gallery);
}

bool Gallery::init()
{
    if (!Scene::init()) return false;
    fitToView();

    Layer* title = created(new Title(this));
    title->setTouchEnabled(true);
    addChild(title);
    turnPage();
    return true;
}

void Gallery::turnPage()
{
    if (m_page) m_page->removeFromParent();
    m_shown = (m_shown + 1) % int(pages().size());
    const Page& page = pages()[m_shown];
    m_page = put(this, Node::create()).size(960, TitleBottom);
    put(m_page, Label::create(page.title + " \u203a", "Arial", 24)).at(480, 620).color(Gold);
    page.fill(m_page);
}
