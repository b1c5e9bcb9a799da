/*
 * Sets up the name dialog for founding an army and hands the entered name to the mediator, which
 * does the founding. The player's level is checked first, so a player below it causes no request.
 */
#include "ui/Army/joining/ArmyCreate.h"

#include "game/world/OwnPlayer.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/notices/MsgBox.h"

namespace
{
constexpr int FoundersLevel = 13;
}

ArmyCreate* ArmyCreate::create(ArmyMediator* mediator)
{
    return created(new ArmyCreate, mediator);
}

bool ArmyCreate::init(ArmyMediator* mediator)
{
    m_mediator = mediator;
    return NameDialog::init(
        {.title = text(ArmyText::Found),
         .prompt = text(ArmyText::NameYourArmy),
         .placeholder = text(ArmyText::NameYourArmy),
         .hints = {text(ArmyText::FoundingPrice), text(ArmyText::FoundingLevel)},
         .whenEmpty = text(ArmyText::NameEmpty),
         .titleSize = ArmyTitle.fontSize,
         .fontSize = 18,
         .limit = InputTextField::ArmyName});
}

void ArmyCreate::onName(const std::string& name)
{
    // Level 12 is turned away and 13 is enough.
    if (player().level < FoundersLevel)
        showNotice(text(ArmyText::TooYoungToFound));
    else if (m_mediator)
        m_mediator->createArmy(name);
}
