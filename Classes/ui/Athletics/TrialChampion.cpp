#include "ui/Athletics/TrialChampion.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "engine/files/Files.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Athletics/ArenaTexts.h"
#include "ui/RichText/MultiFunctionalMessage.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/lists/Column.h"

namespace
{
const char* const Background = "Athletics/TrialChampionBg.jpg";

Node* createRules(float wrapWidth, float width)
{
    constexpr float Margin = 2;
    Node* page = Node::create();
    MultiFunctionalMessage* rules = put(page, MultiFunctionalMessage::create()).at(125, Margin);
    rules->setRectWidth(wrapWidth);
    rules->setFont("Arial", 18);
    rules->appendString(Files::get().getText("config/jxshuoming.xm"));
    page->setContentSize({width, rules->getAbsHeight() + 2 * Margin});
    return page;
}
}

TrialChampion* TrialChampion::create()
{
    return created(new TrialChampion);
}

bool TrialChampion::init()
{
    if (!TrialFrame::init(HeroTrial)) return false;
    listen(UiNotice::CruelTrialChampion, &TrialChampion::onTrial);
    ask(MessageId::CruelTrialChampion);
    return true;
}

void TrialChampion::onTrial(const CReadNetData& packet)
{
    int number = 0;
    std::string time;
    packet.read(number, time);

    Node* body = newBody();
    const Rect picture = getNodeRect(Sprite::create(Background));
    Node* bar = putBox(body, {35, picture.height + 115, 890, 80}, "pageFrame.png");
    put(bar, label(text(ArenaText::ChampionsRank) + getOwnRank(), 18, {255, 117, 0})).anchor(0, 0).at(15, 45);
    put(bar, label(text(ArenaText::TrialNumber) + std::to_string(number), 18, Yellow))
        .anchor(0, 1)
        .at(15, 35);
    put(bar, label(text(ArenaText::TrialTime) + time)).at(785, 40);

    constexpr Rect View{42, 47, 861, 396};
    putBox(body, {35, 45, 870, 400}, Background);
    putScrolling(body, View, createRules(picture.width - 8, View.width));
}
