/*
 * Lets a monster cast a chosen skill at a hero until it hits. Each button leads to show, which
 * throws away the old map and sets up a new one with both actors and a timer; the timer calls
 * cast, and the hero's loss of HP comes back through onActorChangeHP, which stops it. The
 * monsters' own AI is switched off meanwhile, so that nothing but the timer makes them attack.
 */
#include "engine/text/Label.h"
#include "engine/widgets/Menu.h"
#include "game/Effect/EffectFactory.h"
#include "game/actors/Monster.h"
#include "game/actors/Player.h"
#include "game/scene/GameMediator.h"
#include "game/scene/Map.h"
#include "game/skills/SkillIds.h"
#include "sample/world/Skills.h"
#include "tests/gallery/Gallery.h"

namespace
{
constexpr int ArenaMap = 80001, FullHp = 100000;
constexpr int Colossus = 820000;   // stands in for the world boss
constexpr BattleAttribute Strength{.physicalAttack = 120, .magicAttack = 120, .hit = 100000, .level = 10};

// The hero stands at the given point and the monster that distance to his right: the first entry
// puts them at 330 and 440, both at a height of 130.
struct Attack
{
    int skillId, model;
    float distance;
    Point hero{330, 130};
};
constexpr Attack Attacks[] = {
    {20901, 20002, 110},
    {20903, 20009, 420},
    {20904, 20011, 380},
    {SkillId::GaleDash, 20008, 160, {480, 130}},
    {SkillId::SavageCharge, 20003, 160, {480, 130}},
    {SkillId::Swoop, 20004, 140, {480, 130}},
    {SkillId::Ram, 20007, 280, {480, 130}},
    {SkillId::Vines, 20005, 210},
    {SkillId::Ray, 20006, 360},
    {SkillId::Blink, 20010, 360},
    {SkillId::GroundSpikes, 20007, 240},
    {SkillId::Pillars, 20012, 240},
    {SkillId::Eruption, 20012, 240},
    {SkillId::Fist, Colossus, 420},
    {SkillId::Stones, Colossus, 420},
    {SkillId::Fog, Colossus, 420},
    {SkillId::Lightning, Colossus, 660, {90, 50}},
};

// A button for each skill, which a monster then casts at a hero.
class MonsterSkills : public Node, public IActorHandler
{
public:
    // The switch is static and so applies to all monsters, which is why it is set back when the
    // page goes.
    ~MonsterSkills() override { Monster::setRunLocalAI(true); }

    bool init() override
    {
        EffectFactory::GetInstance()->Init();
        Monster::setRunLocalAI(false);
        // The lower z keeps each new map behind the buttons, although it is added after them.
        m_field = put(this, Node::create()).at(0, -20).z(-1);
        put(this, ColorLayer::create(Color4(Black, 150), 960, 140)).at(0, 500);
        Menu* menu = put(this, Menu::create()).at(0, 0);
        // Six buttons to a row: the seventeenth has place 16 and stands at 720, 520. The lambda
        // may keep a reference to the entry because Attacks lives as long as the program.
        for (int place = 0; const Attack& attack : Attacks)
        {
            Label* name = Label::create(sample::skillInfoOf(attack.skillId).name(), "Arial", 21);
            put(menu, MenuItem::create(name, nullptr, {this, [this, &attack] { show(attack); }}))
                .at(80 + place % 6 * 160, 582 - place / 6 * 31);
            ++place;
        }
        m_status = put(this, Label::create("", "Arial", 24, {.outline = 2})).at(480, 476);
        // Comes last, since show writes to the status label.
        show(Attacks[0]);
        return true;
    }

    void onActorChangeHP(Actor*) override
    {
        m_status->setText(m_skillName + " has hit him");
        unschedule(&MonsterSkills::cast);
    }

private:
    void show(const Attack& attack)
    {
        // Takes the former hero and monster away along with their map. m_monster then points to
        // nothing usable until it is set again below, before the timer can fire.
        m_field->removeAllChildren();
        Map* map = put(m_field, Map::create(ArenaMap, Map::StoryDungeon, 0));
        map->setScrollable(false);
        // The handler is added after createHero has filled up the HP, so that this cannot count as
        // a hit.
        put(map, createHero()).at(attack.hero)->addActorHandler(this);
        m_monster = put(map, createMonster(attack)).at(attack.hero + Point{attack.distance, 0});
        m_skillName = m_monster->getBattleMonster().skillList.front().name;
        m_status->setText(m_skillName + " is coming");
        // Stopping the old timer first starts the rhythm afresh for the new skill: one cast after
        // 0.1 s, then one every 4 s.
        unschedule(&MonsterSkills::cast);
        schedule(&MonsterSkills::cast, 4, Scheduler::Forever, 0.1f);
    }

    void cast()   // until it hits: stones fall at random
    {
        const BattleMonster& record = m_monster->getBattleMonster();
        // The hero is always to the left, so monsters face that way; the colossus is the exception
        // and attacks facing front.
        m_monster->attack(
            record.partList.front() == Colossus ? Avatar::Front : Avatar::Left, record.skillList.front().id);
    }

    static Player* createHero()
    {
        BattlePlayer record;
        record.playerBaseId = 1;
        record.name = "Aldric";
        record.battleAttribute.level = 10;
        record.partList = {21104, 21105};
        Player* hero = Player::create(record, true, false);
        hero->setMaxHP(FullHp);
        hero->setHP(FullHp);
        // Every hero has the id 1, so each new one takes the place of the last in the mediator's
        // list and no removed hero stays there.
        GameMediator::getInstance()->getPlayers()[record.playerBaseId] = hero;
        return hero;
    }

    static Monster* createMonster(const Attack& attack)
    {
        BattleMonster record;
        record.partList = {attack.model};
        record.headModule = attack.model;
        record.quality = Monster::General;
        record.monsterAttribute = Strength;
        // Parsed in place as the sole entry, which is why show and cast can take the front of the
        // list.
        record.skillList.emplace_back().parser(sample::skillInfoOf(attack.skillId));
        Monster* monster = Monster::create(2, record.partList, {});
        monster->setBattleMonster(record);
        return monster;
    }

    Node* m_field = nullptr;
    Monster* m_monster = nullptr;
    Label* m_status = nullptr;
    std::string m_skillName;
};

GalleryPage monsterSkills("what monsters can do", [](Node* page) { put(page, created(new MonsterSkills)); });
}
