/*
 * Shows the rules of a trial, read from a text file, below a bar with the player's rank, the
 * trial's number and its time. The body waits for the server's answer, as the number and time come
 * with it, and each further answer builds a new one. The rules are a page as tall as their text,
 * which scrolls inside a box of fixed size.
 */
#include "ui/Athletics/TrialChampion.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "engine/files/Files.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "ui/Athletics/ArenaTexts.h"
#include "ui/RichText/MultiFunctionalMessage.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/Column.h"

namespace
{
const char* const Background = "Athletics/TrialChampionBg.jpg";

Node* createRules(float wrapWidth, float width)
{
    constexpr float Foot = 20;
    Node* page = Node::create();
    MultiFunctionalMessage* rules = put(page, MultiFunctionalMessage::create()).at(125, Foot);
    // Width and font are set before the text goes in, and the height is measured after that, since
    // it depends on all three.
    rules->setRectWidth(wrapWidth);
    rules->setFont("Arial", 18);
    rules->appendString(Files::get().getText("config/jxshuoming.xm"));
    page->setContentSize({width, rules->getAbsHeight() + Foot});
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
    // The bar's place follows from the picture's height: at 340 it stands at 455, just above the
    // box of rules, which ends at 445.
    const Size picture = pictureSize(Background, {624, 340});
    const float width = getContentSize().width;
    Node* bar = putBox(body, {35, picture.height + 115, width - 70, 80}, "pageFrame.png");
    put(bar, label(text(ArenaText::ChampionsRank) + getOwnRank(), 18, {255, 117, 0})).anchor(0, 0).at(15, 45);
    put(bar, label(text(ArenaText::TrialNumber) + std::to_string(number), 18, Yellow))
        .anchor(0, 1)
        .at(15, 35);
    put(bar, label(text(ArenaText::TrialTime) + time)).at(width - 100 - buttonSize().width / 2, 40);

    putBox(body, {35, 45, width - 90, 400}, Background);
    putScrolling(body, {42, 47, width - 99, 396}, createRules(picture.width - 8, width - 94));
}
