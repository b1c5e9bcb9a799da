/*
 * Shows the steps of a story that consist of words. Each builds its nodes in onEnter, with putText
 * giving the common look, but they hang in different places: speech on the story's layer,
 * narration on the layer's parent, captions on the effect layer. Speech and narration are taken
 * away in onExit, while a caption stays. A moving caption can also end its own step through
 * ForceOver.
 */
#include "game/Story/TextProcesses.h"

#include "common/nodes/Screen.h"
#include "engine/actions/Actions.h"
#include "engine/scene/Sprite.h"
#include "game/Story/StoryManager.h"
#include "game/Story/StoryTexts.h"
#include "game/world/OwnPlayer.h"
#include "ui/RichText/MultiFunctionalMessage.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/texts/Colors.h"

namespace
{
constexpr Size Portrait{250, 300};

// The anchor is in the middle, so a caller that sets only a position centres the text there.
MultiFunctionalMessage* putText(Node* parent, float width)
{
    MultiFunctionalMessage* message = put(parent, MultiFunctionalMessage::create());
    message->setIgnoreAnchorForPosition(false);
    message->setAnchorPoint({0.5f, 0.5f});
    message->setRectWidth(width);
    message->setFont("Arial", 25);
    return message;
}

void addPrompt(Node* box, Point place)
{
    Sprite* prompt = put(box, orRoom(Sprite::create("Story/prompt2.png"), {26, 26})).at(place);
    Sprite* arrow = Sprite::create("Story/prompt1.png");
    if (!arrow) return;
    put(prompt, arrow).anchor(0, 0.5f).at(0, arrow->getContentSize().height);
    arrow->runAction(
        act::repeatForever(act::sequence({act::moveBy(0.2f, {0, -4}), act::moveBy(0.2f, {0, 4})})));
}
}

void ProcessSay::onEnter()
{
    constexpr int SpeechZ = 2001;
    const Node* bar = m_story->getChildByTag(StoryManager::BottomBarTag);
    // Without a bottom bar the text is laid out over the screen's width.
    const float barWidth = bar ? bar->getContentSize().width : getScreenWidth();
    const float margin = getScreenOffsetX();
    const bool onLeft = m_info.dir == 1;
    // A portrait on the left pushes name and words 250 to the right; one on the right moves the
    // prompt 250 to the left instead. With a bar 1200 wide the words get 750, from 300 or from 50,
    // and the prompt stands at 1170 or at 920.
    const float left = onLeft ? Portrait.width : 0;

    Node* box =
        put(m_story, Node::create()).at(-margin, -getScreenOffsetY()).z(SpeechZ).tag(StoryManager::SpeechTag);
    if (Sprite* portrait = Sprite::create(getPortraitFile()))
    {
        // Any picture is stretched to 250 by 300, so one 500 wide is scaled by 0.5. If it can't be
        // loaded, its room stays empty.
        portrait->setScaleX(Portrait.width / portrait->getContentSize().width);
        portrait->setScaleY(Portrait.height / portrait->getContentSize().height);
        // The box starts a margin to the left of the layer's origin, so the right edge lies two
        // margins beyond the screen's width.
        put(box, portrait).anchor(onLeft ? 0 : 1, 0).at(onLeft ? 0 : getScreenWidth() + 2 * margin, 0);
    }
    MultiFunctionalMessage* words = putText(box, barWidth / 3 * 2 - 50);
    words->setLineMaxHeight(15);
    words->appendString(getWords());
    Placed(words).anchor(0, 1).at(left + 50, 80);
    put(box, Label::create(getSpeaker() + ":", "Arial", 25)).anchor(0, 1).at(left + 10, 110).color(Yellow);
    addPrompt(box, {barWidth - 30 - (onLeft ? 0 : Portrait.width), 30});
}

void ProcessSay::onExit()
{
    m_story->removeChildByTag(StoryManager::SpeechTag);
}

// A sign without a head leads to Npc/0.png. Each known occupation has two pictures with
// neighbouring numbers: 2 would give 50003 for sex 1 and 50004 otherwise. An unknown one gives
// Half/0.png.
std::string ProcessSay::getPortraitFile() const
{
    if (m_info.sign != StoryManager::HeroSign)
        return formatText("Npc/%d.png", m_story->GetNpcHeadID(m_info.sign));
    const int occupation = player().occupation;
    const bool isKnown = occupation >= Warrior && occupation <= Archer;
    return formatText("Half/%d.png", isKnown ? 50000 + 2 * occupation - (player().sex == 1) : 0);
}

std::string ProcessSay::getSpeaker() const
{
    if (m_info.name != "role") return m_info.name;
    return player().nickName.empty() ? text(StoryText::NamelessHero) : player().nickName;
}

std::string ProcessSay::getWords() const
{
    constexpr std::string_view HerosName = "name";
    // Only a leading "name" is replaced: "name, wake up" becomes the nickName followed by ", wake
    // up".
    return m_info.msg.starts_with(HerosName) ? player().nickName + m_info.msg.substr(HerosName.size())
                                             : m_info.msg;
}

// The curtain hangs on the scene, so that a pan of the story doesn't move it.
void ProcessAside::onEnter()
{
    const Rect screen = getWholeScreen();
    Node* curtain = ColorLayer::create({Black, 0}, screen.width, screen.height);
    put(m_story->getParent(), curtain).at(screen.x, screen.y);
    curtain->runAction(act::fadeIn(0.49f));
    MultiFunctionalMessage* narration = putText(curtain, 600);
    narration->setPosition(curtain->getContentSize().middle());
    narration->appendString(m_info.msg);
    m_curtain = curtain;
}

void ProcessAside::onExit()
{
    // The curtain isn't a child of the story's layer, so it has to be removed by itself; the
    // narration goes with it.
    if (m_curtain) m_curtain->removeFromParent();
}

void ProcessMoveText::onEnter()
{
    MultiFunctionalMessage* caption = putText(m_story->getChildByTag(StoryManager::EffectLayerTag), 600);
    caption->setPosition(float(m_info.posx), float(m_info.posy));
    caption->setNormalFontColor(Yellow);
    caption->appendString(m_info.msg);
    const Point way{float(m_info.movedisspacex), float(m_info.movedisspacey)};
    // A caption that doesn't move never calls SetMoveOver, so only its wait or a tap ends the
    // step.
    if (way == Point{} || m_info.movetime <= 0) return;
    caption->runAction(act::sequence(
        {act::moveBy(m_info.movetime / 1000.0f, way), act::wait(2),
         act::call(this, &ProcessMoveText::SetMoveOver)}));
}

void ProcessMoveText::SetMoveOver()
{
    // The action runs on the whole effect layer and so takes in all that earlier steps left there.
    // ForceOver then sets the wait to 0, and the next update goes on to the next step.
    m_story->getChildByTag(StoryManager::EffectLayerTag)
        ->runAction(act::sequence({act::splitRows(5, 2), act::call(this, &ProcessMoveText::ForceOver)}));
}
