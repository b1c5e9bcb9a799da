/*
 * Shows the place of a vertical view with a stretched bar and a lump of fixed size. Each visit
 * takes the height from the view anew and sets the lump by UIScrollBar::getPlace, so a change of
 * the view needs no call. When the view is gone, the last layout stays.
 */
#include "ui/widgets/lists/UISimpleScrollBar.h"

#include "engine/scene/NineSlice.h"
#include "ui/widgets/lists/UIScrollBar.h"

UISimpleScrollBar*
UISimpleScrollBar::create(ScrollView* view, const std::string& barImage, const std::string& lumpImage)
{
    return created(new UISimpleScrollBar, view, barImage, lumpImage);
}

bool UISimpleScrollBar::init(ScrollView* view, const std::string& barImage, const std::string& lumpImage)
{
    if (!view || view->getDirection() != ScrollView::Vertical) return false;
    m_view = view;
    put(this, m_bar = NineSlice::create(barImage)).anchor(0, 0);
    put(this, m_lump = Sprite::create(lumpImage)).anchor(0.5f, 0);
    setPosition(view->boundingBox().right(), view->boundingBox().y);
    return m_bar && m_lump;
}

void UISimpleScrollBar::visit()
{
    if (ScrollView* view = m_view.get())
    {
        Size size{m_bar->getContentSize().width, view->getViewSize().height};
        setContentSize(size);
        m_bar->setContentSize(size);
        // A view of 300 and a lump of 40 leave a way of 260; halfway up, the lump's lower edge is
        // at 130.
        float way = std::max(0.0f, size.height - m_lump->getContentSize().height);
        m_lump->setPosition(size.width / 2, way * UIScrollBar::getPlace(view));
    }
    Node::visit();
}
