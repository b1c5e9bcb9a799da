/*
 * Registers two pages: one strikes a player in different ways, the other lets one effect wake
 * another. On the first, a button picks a row of the Blows table, hit turns it into the record of
 * a synchronised hit, and the player reacts to that; update only reads her state and health for
 * the label. On the second, a looping Link runs by itself and a bound one replays its animation
 * when it is told to.
 */
#include "engine/text/Label.h"
#include "engine/widgets/Menu.h"
#include "game/actors/Player.h"
#include "game/actors/SpEffect.h"
#include "game/marks/CharacterHead.h"
#include "game/playerState/HurtParams.h"
#include "game/records/SyncRecords.h"
#include "game/scene/Map.h"
#include "tests/gallery/Gallery.h"

namespace
{
constexpr int ArenaMap = 80001, FullHp = 1000;
// The spot on the map where the opponent is first put, and to which hit returns her when she is
// idle.
constexpr Point Place{420, 120};

// One way to strike: kinds may join several HurtKind flags, time is passed on as the hurt time,
// and push is how far to the right the target point lies.
struct Blow
{
    const char* name;
    int kinds, damage;
    float time, push;
};
// "Kill" takes FullHp, which is enough whatever health she has left. "Away" joins two kinds, so
// the stiffness comes with a push of 220.
constexpr Blow Blows[] = {
    {"Shake", HurtKind::Normal, 40, 0, 0},
    {"Stiff", HurtKind::Stiff, 60, 600, 0},
    {"Float", HurtKind::Float, 80, 600, 90},
    {"Down", HurtKind::Down, 100, 0, 0},
    {"Away", HurtKind::Stiff | HurtKind::Away, 60, 400, 220},
    {"Freeze", HurtKind::Frozen, 50, 1200, 0},
    {"Stun", HurtKind::Stun, 50, 1200, 0},
    {"Kill", HurtKind::Float, FullHp, 600, 90},
};

// An opponent with his head bar, and a button for each way to hit him.
class Reactions : public Node
{
public:
    bool init() override
    {
        Map* map = put(this, Map::create(ArenaMap, Map::NewFight, 0)).at(0, -40);
        m_victim = put(map, Player::create(opponent(), false)).at(Place);
        m_victim->setMaxHP(FullHp);
        m_victim->setHP(FullHp);
        // The head bar is put on the page and not on the map, so it has its own fixed place. As a
        // handler it is attached to the player.
        m_victim->addActorHandler(put(this, CharacterHead::create("Lv.42 Ragna", 2, 1)).at(940, 450));

        put(this, ColorLayer::create(Color4(Black, 150), 140, 640));
        Menu* menu = put(this, Menu::create()).at(0, 0);
        float y = 610;
        // Capturing blow by reference holds, because it names an element of the global table and
        // not a copy in the loop. The rows go down from 566 to 258, which leaves 214 for "Revive".
        for (const Blow& blow : Blows) addButton(menu, blow.name, y -= 44, [this, &blow] { hit(blow); });
        addButton(menu, "Revive", y - 44, [this] { m_victim->revive(); });
        m_status = put(this, Label::create("", "Arial", 24, {.outline = 2})).at(480, 566);
        scheduleUpdate();
        return true;
    }

    void update(float) override
    {
        const int state = m_victim->getState();
        // Whatever is neither hurt nor dead counts as standing.
        const char* doing = state == StateId::Hurt    ? "reels"
                            : state == StateId::Death ? "lies dead"
                                                      : "stands";
        m_status->setText("She " + std::string(doing) + " with " + std::to_string(m_victim->getHP()) + " HP");
    }

private:
    static PKPlayer opponent()
    {
        PKPlayer record;
        record.playerBaseId = 2;
        record.name = "Ragna";
        record.occupation = 1;
        record.title = "Shield of the North";
        record.battleAttribute.level = 42;
        record.direct = Avatar::Left;
        record.partList = {21204, 21205};
        return record;
    }

    void addButton(Menu* menu, const char* name, float y, std::function<void()> onTap)
    {
        put(menu, MenuItem::create(Label::create(name, "Arial", 26, {.outline = 2}), nullptr, {this, onTap}))
            .at(70, y);
    }

    void hit(const Blow& blow)
    {
        // She goes back to her place only when idle. A blow that lands during a reaction starts
        // from where she is, so several can follow one another without a jump.
        if (m_victim->getState() == StateId::Idle) m_victim->setPosition(Place);
        const Point from = m_victim->getPosition();
        // The target is where she stands plus the push: from x = 420, "Away" aims at 640, while a
        // blow without push aims at her own spot. Both fly heights are the same for every blow,
        // whatever its kinds.
        HurtSyncData hit{
            .attackerId = 1,
            .skillId = 1,
            .hurtPosX = from.x,
            .hurtPosY = from.y,
            .hurtValue = blow.damage,
            .hurtType = blow.kinds,
            .dir = Avatar::Left,
            .hurtTime = blow.time,
            .flyHeight = 160,
            .secondFlyHeight = 40,
            .targetX = from.x + blow.push,
            .targetY = from.y};
        // The record is a local, so the pointer holds only during this call.
        m_victim->hurtByNetSynch(&hit, false);
    }

    Player* m_victim = nullptr;
    Label* m_status = nullptr;
};

// Plays its animation once whenever the link before it has come to a frame.
class Link : public SpEffect
{
public:
    void onExecuteEffect(HighAnimation*) override
    {
        // Goes back to the first frame before resuming, so that each wake shows the whole run. It
        // works on the link's own animation; the one passed in is not used.
        getAnimation()->setPlayFrame(0);
        getAnimation()->resume();
        m_count->setText("Woken " + std::to_string(++m_woken) + " times");
    }
    // Builds the animation from five pictures. A looping link takes 5 x 0.2 = 1.0 for a round and
    // a waiting one 5 x 0.08 = 0.4, so a run is over before the next round wakes it again.
    bool init(bool loop)
    {
        HighAnimation* animation = HighAnimation::create();
        for (int digit = 1; digit <= 5; ++digit)
            animation->addFrameByFile(
                "PlayerAttribute/vipIcon/vip" + std::to_string(digit) + ".png", loop ? 0.2f : 0.08f, {-37, 0},
                0);
        animation->setLoop(loop);
        m_count = put(this, Label::create(loop ? "Goes round" : "Waits", "Arial", 20)).at(0, -30);
        return SpEffect::init(animation);
    }

private:
    Label* m_count = nullptr;
    int m_woken = 0;
};

void showChain(Node* page)
{
    SpEffect* first = put(page, created(new Link, true)).at(340, 300);
    // The first link must exist before the second can be bound to it; the binding leads to the
    // calls of onExecuteEffect.
    put(page, created(new Link, false)).at(620, 300)->bindEffect(first, 3);
}

// z -1 puts the page's content behind whatever the page holds at z 0.
GalleryPage reactions("reactions to hits", [](Node* page) { put(page, created(new Reactions)).z(-1); });
GalleryPage chain("a chain of effects", showChain);
}
