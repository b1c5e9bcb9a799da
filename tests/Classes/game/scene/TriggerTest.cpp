/*
 * Runs triggers read from XML and checks when they start and stop. A trigger first waits for its
 * conditions, then for its delay, and ends after its stop time, both given in milliseconds; the
 * tests move this clock through Update with seconds. The last test lets the manager run several
 * triggers that act on each other.
 */
#include "engine/text/Label.h"
#include "game/scene/Trigger_Manager.h"
#include "tests/FightStage.h"

namespace
{
class Triggers : public FightStage
{
protected:
    Triggers() { enter(Map::Town); }

    // The document is gone after the call, so the trigger must not keep anything that points into
    // it.
    void add(const std::string& xml)
    {
        const XmlDocument document(xmlReadMemory(xml.data(), int(xml.size()), nullptr, nullptr, 0));
        isKnown = trigger.parse(xmlDocGetRootElement(document.get()));
    }
    // Moves the clock on before it answers, so each call in a test adds to the time already
    // passed.
    bool isStartedAfter(float seconds)
    {
        trigger.Update(seconds);
        return trigger.isStarted();
    }
    bool showsText()
    {
        return std::ranges::any_of(map->getChildren(), [](Node* node) { return dynamic_cast<Label*>(node); });
    }

    Trigger trigger;
    bool isKnown = false;
};
}

TEST_F(Triggers, ATextStandsFromItsDelayToItsStop)
{
    add(R"(<Trigger type="0" id="4" delay="500" stop="1000" text="Mind the gap" fontname="Arial" fontsize="20">
        <Condition type="1" x="100" y="100" width="50" height="50" mapid="80001"/><Condition type="9"/></Trigger>)");
    // Time does not count while the conditions are unmet, however long it is. The hero at 150 is
    // still outside the area.
    EXPECT_FALSE(isStartedAfter(9));   // without a hero
    Player* hero = addPlayer(HeroId, {150, 100});
    EXPECT_FALSE(isStartedAfter(9));
    hero->setPosition(100, 100);
    EXPECT_FALSE(isStartedAfter(0.25f));
    // Once the delay is running, leaving the area does not halt it: 0.25 + 0.25 seconds reach the
    // 500 milliseconds.
    hero->setPosition(500, 100);
    EXPECT_TRUE(isStartedAfter(0.25f));
    EXPECT_TRUE(isStartedAfter(0.75f) && showsText());
    // The stop counts from the start: 0.75 + 0.25 seconds make the 1000 milliseconds.
    EXPECT_FALSE(isStartedAfter(0.25f) || showsText());
    EXPECT_FALSE(isStartedAfter(9));
}

TEST_F(Triggers, ATextStaysAwayFromTheNextMap)
{
    add(R"(<Trigger type="0" id="4" delay="500" text="Mind the gap" fontname="Arial" fontsize="20"/>)");
    EXPECT_FALSE(isStartedAfter(0.25f));
    map->removeFromParent();
    enter(Map::Town);
    // The delay goes on across the change of maps and the trigger starts, but its text is not put
    // on the new map.
    EXPECT_TRUE(isStartedAfter(0.25f));
    EXPECT_FALSE(showsText());
}

TEST_F(Triggers, AttributesCountOnlyInTheirOrder)
{
    add(R"(<Trigger type="1" delay="9000" id="4"><Condition type="0" mapid="12"/></Trigger>)");
    EXPECT_TRUE(isKnown);
    // Here the id comes after the delay and is not read, so it stays 0.
    EXPECT_EQ(trigger.getId(), 0);
    // The number fits, but the condition wants a scene entered, not a trigger. Once scene 12 has
    // met it, entering 13 does not undo that.
    trigger.OnMsg(Trigger_Msg_TriggerEnter(12));
    EXPECT_FALSE(isStartedAfter(10));
    trigger.OnMsg(Trigger_Msg_EnterScene(12));
    trigger.OnMsg(Trigger_Msg_EnterScene(13));
    EXPECT_TRUE(isStartedAfter(10));

    add(R"(<Trigger type="3" id="5"/>)");
    EXPECT_FALSE(isKnown);
}

// The sample's: a text at the fountain starts a chime, which a third trigger stops when the hero has left.
TEST_F(Triggers, OneStartsAndStopsAnother)
{
    Trigger_Manager* manager = Trigger_Manager::GetInstance();
    manager->LoadXml();
    map = put(World::getInstance()->getScene(), Map::create(2010101, Map::Town, 1));
    Player* hero = addPlayer(HeroId, {950, 100});
    manager->update(0.5f);
    EXPECT_TRUE(manager->FindTrigger(2)->isStarted());
    hero->setPosition(500, 100);
    manager->update(0.5f);
    // The chime is off while the text that started it still stands.
    EXPECT_FALSE(manager->FindTrigger(2)->isStarted());
    EXPECT_TRUE(manager->FindTrigger(1)->isStarted());
}
