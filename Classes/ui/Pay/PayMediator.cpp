/*
 * Connects the game's notices about paying with the platform's own purchase screen. A request to
 * open it, the OK of the deposit prompt and an arriving pay list all lead to __openPayListView(),
 * while a refusal just announces PayNotice::Closed. The constructor does the listening, so
 * getInstance() must have been called before the first of these notices is sent.
 */
#include "ui/Pay/PayMediator.h"

#include "common/Texts.h"
#include "common/platform/GamePlatform.h"
#include "game/world/World.h"
#include "net/Requests.h"
#include "ui/Pay/PayDataList.h"
#include "ui/Pay/PayNotices.h"
#include "ui/Pay/PayTexts.h"
#include "ui/widgets/notices/MsgBox.h"

PayMediator* PayMediator::getInstance()
{
    // Created at the first call and not destroyed at exit, so it goes on listening as long as the
    // program runs.
    static auto& instance = *new PayMediator;
    return &instance;
}

PayMediator::PayMediator()
{
    listen(PayNotice::OpenPayList, &PayMediator::__openPayListView);
    listen(UiNotice::DepositPrompt, &PayMediator::__showNoteMsgBox);
    listen(UiNotice::PayList, &PayMediator::__onReceivePayList);
}

// Without an item the platform shows a list of its own.
void PayMediator::__openPayListView()
{
    GamePlatform::ShowGamePlatformBuy(0, 0, GetVelmarAreaId());
}

void PayMediator::__showNoteMsgBox(const std::string& question)
{
    ShowMsgBox(
        question, text(PayText::BoxTitle), MsgBox::OkCancel,
        {.ok = {this, &PayMediator::__onNoteMsgBoxOK},
         .cancel = {this, &PayMediator::__onNoteMsgBoxCancel},
         .okText = text(PayText::Deposit),
         .cancelText = text(PayText::NotNow)});
}

void PayMediator::__onNoteMsgBoxOK()
{
    // Goes out as a notice, which comes back to __openPayListView() and also reaches other
    // listeners.
    notify(PayNotice::OpenPayList);
}

void PayMediator::__onNoteMsgBoxCancel()
{
    notify(PayNotice::Closed);
}

void PayMediator::__requestPayList()
{
    ask(MessageId::PayList);
}

void PayMediator::__onReceivePayList(const CReadNetData& packet)
{
    // Later lists are ignored by parse(), yet the platform's screen opens for each one that
    // arrives.
    World::getInstance()->getPayDataList()->parse(packet);
    __openPayListView();
}
