/*
 * Takes the name of an army, of a leader or both, sends them as one search and closes. The result
 * doesn't come back here.
 */
#include "ui/Army/joining/ArmySearch.h"

#include "net/Requests.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/frames/NameDialog.h"
#include "ui/widgets/notices/MsgBox.h"

ArmySearch* ArmySearch::create()
{
    return created(new ArmySearch);
}

bool ArmySearch::init()
{
    if (!DialogFrame::init({590, 380}, text(ArmyText::SearchTitle), ArmyTitle)) return false;
    addInnerBox(190);
    Rect prompt, frame;
    // Each call leaves its caption's box in prompt, from which the caller places the next field
    // below it.
    auto addField = [&](int caption, float top) {
        prompt = put(this, label(text(caption), 18, Dust)).anchor(0, 1).at(150, top)->boundingBox();
        // The first caption sets the x for both fields, so that they line up even if the second
        // caption is longer.
        if (frame.width == 0) frame = {prompt.right() + 20, 0, 175, 40};
        // Centres the field on its caption: at y 200 with a height of 24 it goes to 200 + (24 -
        // 40) / 2 = 192.
        frame.y = prompt.y + (prompt.height - frame.height) / 2;
        InputTextField* field = putNameField(this, frame, text(ArmyText::TypeName), {18, Red});
        setTapArea(field, {490, 50}, 20);
        return field;
    };
    m_army = addField(ArmyText::SearchArmy, getTitle()->boundingBox().y - 70);
    m_army->setLimitNum(InputTextField::ArmyName);
    m_leader = addField(ArmyText::SearchLeader, prompt.y - 50);
    put(this, armyButton(Text::Ok, {this, &ArmySearch::onOk})).anchor(0.5f, 0.5f).at(295, 50);
    return true;
}

void ArmySearch::onOk()
{
    // One name is enough. The other is then sent empty.
    if (m_army->getContentLength() == 0 && m_leader->getContentLength() == 0)
        return showNotice(text(ArmyText::SearchEmpty));
    ask(MessageId::SearchArmy, m_army->getTextContent(), m_leader->getTextContent());
    close();
}
