/*
 * Shows an item with number wheels and two buttons, one for the number on the wheels and one for
 * the whole stack. Both end in use, which limits the number, calls the handler and closes the
 * dialog.
 */
#include "ui/widgets/items/MultiSelect.h"

#include "common/Texts.h"
#include "game/items/ItemInfo.h"
#include "ui/widgets/buttons/TextButton.h"
#include "ui/widgets/items/ItemFrame.h"
#include "ui/widgets/numbers/ThreeNumScrollBox.h"
#include "ui/widgets/texts/Line.h"

MultiSelect* MultiSelect::create(int itemId, int count, Handler<int> use)
{
    return created(new MultiSelect, itemId, count, std::move(use));
}

bool MultiSelect::init(int itemId, int count, Handler<int> use)
{
    if (!DialogFrame::init({456, 455}, text(Text::HowManyToUse), {25}, {55, {}, true})) return false;
    m_count = count;
    m_use = std::move(use);

    Label* name = label(getItemNameById(itemId) + " X" + std::to_string(count), 30);
    // The count of 0 keeps the icon free of a number, as the name beside it tells the count.
    put(this, Line::create({ItemFrame::create(itemId, 0), name})).anchor(0, 0.5f).at(63, 303);
    m_wheels = put(this, ThreeNumScrollBox::create()).center().at(228.5f, 180);
    m_wheels->setEventCallback(this, &MultiSelect::onWheels);

    // The parameter hides the method of the same name, hence this->use.
    const Handler<UIGButton*> useSome{this, [this] { this->use(m_wheels->getNumValue()); }};
    const Handler<UIGButton*> useAll{this, [this] { this->use(m_count); }};
    m_useButton = put(this, textButton(text(Text::Use), useSome, {25})).at(31, 42);
    m_useAllButton = put(this, textButton(text(Text::UseAll), useAll, {25})).at(232, 42);
    return true;
}

void MultiSelect::onWheels()
{
    for (UIGButton* button : {m_useButton, m_useAllButton})
        button->setEnableTouch(!m_wheels->isScrolling(), true);
}

void MultiSelect::use(int count)
{
    // With 40 in the stack, 125 on the wheels becomes 40. At 0 the dialog closes without calling
    // the handler.
    count = std::min(count, m_count);
    if (count > 0) m_use(count);
    close();
}

void ShowMultiSelect(int itemId, int count, Handler<int> use)
{
    constexpr int ZOrder = 20;
    openInScene(MultiSelect::create(itemId, count, std::move(use)), Node::NoTag, ZOrder);
}
