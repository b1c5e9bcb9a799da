/*
 * Gives the siege's pages a common frame, centred buttons and captioned values. A choice page ties
 * a list to a button, which looks up the chosen row at the time of the click and sends its id, or
 * shows a red reminder.
 */
#include "ui/Siege/SiegePage.h"

#include "common/Texts.h"
#include "net/Requests.h"
#include "ui/widgets/lists/RowList.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/Line.h"

bool SiegePage::init(Size size, int title)
{
    return DialogFrame::init(size, text(title), {35, Yellow}, {.titleDrop = 52});
}

Placed<UIGButton> SiegePage::addButton(int caption, Handler<UIGButton*> click, float y)
{
    return put(this, textButton(text(caption), std::move(click), {18}))
        .anchor(0.5f, 0)
        .at(getContentSize().width / 2, y);
}

Label* SiegePage::addValue(
    Point place, const std::string& caption, const std::string& value, Color3 color, float anchorY)
{
    Label* shown = label(value, 18, color);
    put(this, Line::create({label(caption), shown}, 5)).anchor(0, anchorY).at(place);
    return shown;
}

void ChoicePage::addChoice(RowList* list, Point place, Deed deed, float buttonY)
{
    put(this, list).at(place);
    const auto send = [=] {
        // Id 0 counts as no choice, the same as an empty optional, so a row with that id could not
        // be sent.
        if (const int id = list->getChosenId().value_or(0))
            ask(deed.request, id);
        else
            ShowTexttip(text(deed.reminder), Red);
    };
    addButton(deed.caption, {this, send}, buttonY);
}
