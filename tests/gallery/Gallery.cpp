/*
 * Keeps the register of pages and switches the scene between them. GalleryPage constants in other
 * sources enter themselves before main runs; the gallery later lists them by title and calls a
 * page's fill function when its entry is tapped. The list is itself shown through show, so one
 * node, m_page, holds whatever is on display.
 */
#include "tests/gallery/Gallery.h"

#include "common/Multilanguage.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/scene/Layer.h"
#include "engine/text/Label.h"
#include "engine/widgets/Menu.h"
#include "game/Effect/EffectFactory.h"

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
    // A local static is built on first use. The constants that register pages are initialised in
    // no fixed order across sources, so a plain global might not exist yet when the first of them
    // needs it.
    static std::vector<Page> all;
    return all;
}

class Title : public Layer
{
public:
    explicit Title(Gallery* gallery) : m_gallery(gallery) {}
    void registerWithTouchDispatcher() override { TouchDispatcher::get().addTargeted(this, 0, true); }
    // Refusing touches below the title leaves them to the page.
    bool touchBegan(Touch* touch) override { return touch->getLocation().y >= TitleBottom; }
    void touchEnded(Touch*) override { m_gallery->showList(); }

private:
    Gallery* m_gallery;
};
}

GalleryPage::GalleryPage(const char* title, void (*fill)(Node*))
{
    auto& all = pages();
    // Inserting at the upper bound keeps the register sorted at all times; pages with equal titles
    // stay in the order they arrived.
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
    Multilanguage::getInstance()->loadStrings();
    EffectFactory::GetInstance()->Init();

    Layer* title = created(new Title(this));
    title->setTouchEnabled(true);
    addChild(title);
    showList();
    return true;
}

// This often runs from an item of the list it is about to remove. The title then refers to the
// register and not to the list, so it outlives the removal.
void Gallery::show(const std::string& title, const std::function<void(Node*)>& fill)
{
    if (m_page) m_page->removeFromParent();
    m_page = put(this, Node::create()).size(960, TitleBottom);
    put(m_page, Label::create(title, "Arial", 24)).at(480, 620).color(Gold);
    fill(m_page);
}

void Gallery::showList()
{
    show("gallery", [this](Node* list) {
        Menu* menu = put(list, Menu::create()).at(0, 0);
        // The divisor is at least the number of rows. 14 pages give 14 / 3 + 1 = 5 and a step of
        // 116, and the last of them lands in the middle column at 570 - 4 * 116 = 106.
        const float step = 580.0f / (pages().size() / 3 + 1);
        for (std::size_t i = 0; i < pages().size(); ++i)
        {
            const Page& page = pages()[i];
            // The item keeps a reference into the register's vector, which holds as long as no
            // page is added while the list is shown.
            MenuItem* item =
                MenuItem::createText(page.title, {this, [this, &page] { show(page.title, page.fill); }});
            put(menu, item).at(160 + i % 3 * 320, 570 - i / 3 * step);
        }
    });
}
