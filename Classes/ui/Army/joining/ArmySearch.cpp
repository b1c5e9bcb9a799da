#include "ui/Army/joining/ArmySearch.h"

#include "net/Requests.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/frames/NameDialog.h"
#include "ui/widgets/texts/InputTextField.h"

ArmySearch* ArmySearch::create()
{
    return created(new ArmySearch);
}

bool ArmySearch::init()
{
    if (!DialogFrame::init({590, 380}, text(ArmyText::SearchTitle), ArmyTitle)) return false;
    addInnerBox(190);
    m_army = addField(ArmyText::SearchArmy, getTitle()->boundingBox().y - 70);
    m_leader = addField(ArmyText::SearchLeader, m_army->boundingBox().y - 50);
    put(this, armyButton(Text::Ok, {this, &ArmySearch::onOk})).anchor(0.5f, 0.5f).at(295, 50);
    return true;
}

InputTextField* ArmySearch::addField(int caption, float top)
{
    const Rect prompt =
        put(this, label(text(caption), 18, ArmyColor::Hint)).anchor(0, 1).at(150, top)->boundingBox();
    const Rect frame{prompt.right() + 20, prompt.y + prompt.height / 2 - 20, 175, 40};
    return putNameField(this, frame, text(ArmyText::TypeName), {18, Red});
}

void ArmySearch::onOk()
{
    if (m_army->getContentLength() == 0 && m_leader->getContentLength() == 0)
        return showNotice(text(ArmyText::SearchEmpty));
    ask(MessageId::SearchArmy, m_army->getTextContent(), m_leader->getTextContent());
    close();
}
