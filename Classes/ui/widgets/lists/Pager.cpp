/*
 * Builds a row of page buttons around a page label. A click works out its target from the current
 * page and passes it to the handler, but leaves the pager as it is; setPage then changes the
 * numbers, the label and the buttons together.
 */
#include "ui/widgets/lists/Pager.h"

#include "common/text/Format.h"
#include "engine/scene/Sprite.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/buttons/UIGButton.h"

Pager* Pager::create(const PagerStyle& style)
{
    return created(new Pager, style);
}

bool Pager::init(const PagerStyle& style)
{
    if (!Line::init({}, style.gap, style.across)) return false;
    m_pitch = style.pitch;
    addButton(First, style.first, style.last);
    addButton(Previous, style.previous, style.next);
    Sprite* picture = style.frame.empty() ? nullptr : Sprite::createWithFrameName(style.frame);
    Node* frame = orRoom(picture, {48, 48});
    m_label = caption(frame, "", style.text.fontSize, style.text.color);
    addPiece(frame);
    addButton(Next, style.next);
    addButton(Last, style.last);
    // Needs the label and all four buttons, so it comes after them.
    setPage(1, 1);
    return true;
}

void Pager::addPiece(Node* piece)
{
    // With a pitch, pieces are centred in cells of equal width, whatever their own.
    if (m_pitch == 0) return append(piece);
    Node* cell = Placed(Node::create()).size(m_pitch, piece->getContentSize().height);
    put(cell, piece).center();
    append(cell);
}

void Pager::addButton(Step step, const PagerStyle::Arrow& own, const PagerStyle::Arrow& mirrored)
{
    // Without a picture of its own the button borrows the opposite arrow, flipped.
    const PagerStyle::Arrow& arrow = own.normal.empty() ? mirrored : own;
    auto picture = [&](const std::string& name) {
        Sprite* sprite = name.empty() ? nullptr : Sprite::createWithFrameName(name);
        if (sprite) sprite->setFlipX(own.normal.empty());
        return sprite;
    };
    m_buttons[step] =
        UIGButton::create(picture(arrow.normal), picture(arrow.pressed), picture(arrow.disabled));
    // The target is worked out at the click, so it follows later calls of setPage.
    m_buttons[step]->setClick({this, [=, this] { m_click(getTarget(step)); }});
    addPiece(m_buttons[step]);
}

int Pager::getTarget(Step step) const
{
    // In the order of Step: page 3 of 7 gives 1, 2, 4 and 7.
    const int targets[] = {1, m_page > 1 ? m_page - 1 : 1, m_page < m_count ? m_page + 1 : m_count, m_count};
    return targets[step];
}

void Pager::setPage(int page, int count)
{
    m_page = page;
    m_count = count;
    m_label->setText(formatText("%d/%d", page, count));
    for (Step step : {First, Previous, Next, Last})
        m_buttons[step]->setEnableTouch(step < Next ? page > 1 : page < count, true);
}

void Pager::setTouchPriority(int priority)
{
    for (UIGButton* button : m_buttons) button->setTouchPriority(priority);
}

int Pager::countPages(std::size_t rows, std::size_t rowsOfAPage)
{
    // Rounds up: with 20 to a page, 20 rows take 1 page and 21 take 2. Zero is handled apart
    // because the unsigned rows - 1 would wrap around.
    return rows == 0 ? 1 : int((rows - 1) / rowsOfAPage + 1);
}
