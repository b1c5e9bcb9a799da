/*
 * Fills a dialog with a picture, a plea and a row of reward slots, which come as text in a server
 * packet that create unpacks.
 */
#include "ui/Activities/small/LeaveMsgGift.h"

#include "common/text/Split.h"
#include "net/common/ReadNetData.h"
#include "ui/Activities/RewardEntries.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/items/RewardSlot.h"

namespace
{
constexpr const char* Title = "후기";
constexpr const char* Write = "후기작성 하기";
constexpr const char* Plea =
    "  용사님! 즐거운 벨마 여행을 하고 계십니까? 벨마 후기를 작성해 주시면 여행에 도움 될 "
    "푸짐한 혜택을 받으실 수 있습니다.";
}

LeaveMsgGift* LeaveMsgGift::create(const CReadNetData& packet)
{
    // The number comes first in the packet, so it has to be read to reach the rewards, although
    // init does not get it.
    int offer = 0;
    std::string rewards;
    packet.read(offer, rewards);
    return created(new LeaveMsgGift, rewards);
}

bool LeaveMsgGift::init(const std::string& rewards)
{
    if (!DialogFrame::init({751, 542}, Title, {32, Orange}, {.close = {2, 10}})) return false;
    putBox(this, {20, 24, 710, 425});
    const Node* picture =
        put(this, orRoom(Sprite::create("leaveMsgBottom.jpg"), {700, 362})).anchor(0, 0).at(25, 82);
    getTitle()->setOutline(2);
    Node* write = put(this, textButton("", {})).anchor(0.5f, 0).at(375.5f, 32);
    put(write, outlined(Write, 20, Pale, 2)).center();
    put(this, Label::create(Plea, "Arial", 20, {.box = {641, 120}, .align = Align::Left, .outline = 3}))
        .anchor(0, 1)
        .at(58, picture->boundingBox().top() - 62)
        .color(Pale);

    float x = 110;
    for (const std::string& entry : SplitStr(rewards, "#"))
    {
        // A piece without a comma, such as an empty one, is no reward and takes no place.
        // "5,10#7,1" gives two slots, at 110 and 216.
        if (entry.find(',') == entry.npos) continue;
        const auto [id, count] = readReward(entry);
        put(this, RewardSlot::create(id, count, TooltipCount::Never)).at(x, 184);
        x += 106;
    }
    return true;
}
