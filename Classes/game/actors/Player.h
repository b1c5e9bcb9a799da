#pragma once

#include "game/actors/Combatant.h"
#include "game/records/BattleRecords.h"

#include <list>
#include <optional>
#include <variant>

class ActionQueue;
class CallAction;
class CharacterHead;
class DoubleHit;
class HeadLabels;
class Npc;
class PlayerAIStateManager;
class PlayerController;
enum class PlayerAIStateType : int;
struct AttackSynch;
struct HurtSynch;
struct ScenePlayer;
struct SynchTargetMove;
struct UnsynchTargetMove;

// The local hero, or another player. In a town he only stands and walks.
class Player : public Combatant
{
public:
    enum EActionType : int   // that can be queued, with the record of each
    {
        SynchWalk,     // SynchTargetMove
        RemoteCast,    // AttackSynch
        LocalWalk,     // Point; unused
        UnsynchMove,   // UnsynchTargetMove
        SkillMove,     // Point; unused
        CastEcho,      // AttackSynch
        Hurts,         // HurtSynch
    };
    using ActionRecord = std::variant<
        Point, std::shared_ptr<SynchTargetMove>, std::shared_ptr<UnsynchTargetMove>,
        std::shared_ptr<AttackSynch>, std::shared_ptr<HurtSynch>>;

    static constexpr float WalkSpeed = 360;

    // The caller gives him his place, his HP and MP, and puts him on the map, which must be running by now.
    static Player* create(const ScenePlayer& record, bool local, bool async);
    static Player* create(const BattlePlayer& record, bool local, bool async);
    static Player* create(const PKPlayer& record, bool local);
    Player(int id, const std::vector<int>& parts, const std::vector<int>& effects, bool local, bool async);
    ~Player() override;

    static Player* getLocalPlayer();   // null outside the scenes

    // Records; those of other kinds of scene are empty.
    ScenePlayer& getScenePlayer() { return *m_scenePlayer; }
    BattlePlayer& getBattlePlayer() { return m_battlePlayer; }
    PKPlayer& getPKPlayer() { return m_pkPlayer; }
    const std::string& getSrcName() const { return m_srcName; }   // only against other players; unused
    const std::vector<int>& getPartList() const { return m_parts; }
    const std::vector<int>& getEffectList() const { return m_effects; }
    std::vector<SkillInfo>& getSkillInfoVec() { return m_skills; }   // unused
    SkillInfo* getSkillInfo(int id);                                 // null when he has none such
    void getBattleAttributeFromEncode(BattleAttribute& out) override { out = m_attribute; }

    // Over his head
    void setNickName(const std::string& name);
    void setLevel(int level);
    void setTitleName(const std::string& title);
    void setArmyName(const std::string& name);
    void setMilitaryRank(int rank);
    void setVipLevel(int level);
    void setTalismanIcon(int iconId);
    void removeTalismanIcon();
    void adjustHeadLabel(bool preferBodyHeight) override;
    void showHead() override;

    // Only the local hero has one, while he is in the scene.
    PlayerController* getPlayerController() const;
    void setControllable(bool controllable);
    void greySkillButton(int skillId, bool grey) const;
    std::optional<int> getStickSide() const;   // Avatar::Left or Right, while the stick is held to a side

    // Commands. A walk that comes during a cast steers the skill instead.
    bool isReadyToWalk() const;
    bool isOnAttack() const;
    void stand();                                // ends whatever he does, but for lying dead
    void standAt(Point place);                   // unused
    bool move(const std::list<Point>& path);     // the local hero only
    bool move(Point target, CallAction* done);   // likewise; straight there
    void move(const UnsynchTargetMove& order);
    void move(const SynchTargetMove& order);
    void moveTo(Npc* npc);   // and opens its dialogue
    void moveTo(int npcId);
    void steerSkill(Point target);
    void skill(int skillId);
    void skill(int skillId, int direction);
    void skill(const AttackSynch& cast);

    // What the server tells of him is replayed in order, each action at its server time (0: at once) and when
    // he is free for it.
    void pushPreActionData(EActionType type, double syncTime, ActionRecord record);
    void clearPreActionData();
    void dealPendingHits();                                  // for one who leaves
    int getSyncWalkFlag() const { return m_syncWalkFlag; }   // tells old reports of a walk from new ones
    bool isStale(int flag) const;                            // a hit has come since the report with this flag
    Point getHurtPosition() override;

    bool hurt(BaseSkill* skill, int damage, int kinds, int direction, float time, bool critical) override;
    bool hurtByNetSynch(HurtSyncData* hit, bool remainingHp) override;
    int getInvincibility() override;
    void setHP(int hp) override;
    bool revive();          // false when he is alive
    void initBufferVec();   // the buffs of the hero's talisman

    void addHitCount(int hits);
    static int getMaxHitCount() { return s_nMaxHitCount; }   // the local hero's best series of hits

    // Fighting by himself, which outlasts the scene. The setter sees to all of it: his machine, the word over
    // his head, and the switch on the screen.
    static bool fightsAlone() { return s_bFightForAI; }
    static void setFightsAlone(bool on);
    void ChangeAIState(PlayerAIStateType state);
    PlayerAIStateManager* GetPlayerAIStateManager() const { return m_ai.get(); }
    void SetTarget(Node* target) { m_target = target; }
    Node* GetTarget() const { return m_target.get(); }
    void SetCurSkillID(int skillId) { m_curSkillId = skillId; }
    int GetCurSkillID() const { return m_curSkillId; }

    void onActorChangeHP(Actor* actor) override;
    void onActorDeath(Actor* actor) override;   // once a death, however often it is called
    void onStateTransform(int leftId) override;

    void update(float seconds) override;
    void onEnter() override;
    void onExit() override;

private:
    struct LabelFields;
    struct Captions
    {
        std::string name, title, army;
        int vip, rank;
    };

    static bool isPlainPK();
    static bool hasTalismanBuffs();
    void CreateAI();
    void ReleaseAI();
    void setAutoFight(bool on);

    void setUpHero();
    void setUpFighter(const Fighter& record);
    void createHead(const PKPlayer& record);
    void onAvatarLoaded();
    void countIdleTime(float seconds);
    void onEnterHook();
    void onExitHook();
    void _syncAllMonsterHP();

    LabelFields currentRecord();
    void showLabels(const Captions& captions);
    void showEquippedTalisman();
    void upDateTalismanHead(int equipped);

    bool isFallen() const;   // dead in a battle
    bool takesWalk(bool ofHero) const;
    bool walk(auto message, const auto& value);
    void turnTo(int direction);
    void callAI(int leftId);

    void onDamaged() override;
    void onReel() override;
    void _onDeathDelay();
    void startDeathRequests();
    void __sendPlayerDeathRequest();
    void __stopSendDeathRequest();

    static inline int s_nMaxHitCount = 0;
    static inline bool s_bFightForAI = false;

    const std::unique_ptr<ScenePlayer> m_scenePlayer;
    BattlePlayer m_battlePlayer;
    PKPlayer m_pkPlayer;
    BattleAttribute m_attribute;
    std::string m_srcName;
    const std::vector<int> m_parts, m_effects;
    std::vector<SkillInfo> m_skills;
    std::vector<int> m_talismanBuffs;   // their ids

    HeadLabels* m_labels = nullptr;
    RefPtr<CharacterHead> m_head;   // of an opponent
    WeakPtr<DoubleHit> m_combo;
    RefPtr<PlayerController> m_controller;

    const std::unique_ptr<ActionQueue> m_actions;
    int m_syncWalkFlag = 0;
    bool m_mayAskForHook = true;
    float m_idleTime = 0;
    bool m_deathHandled = false;
    bool m_hasResult = false;   // of the duel or the siege
    bool m_mayBeSaved = true;   // by his talisman

    std::shared_ptr<PlayerAIStateManager> m_ai;   // shared with a call on it, which may switch it off
    WeakPtr<Node> m_target;
    int m_curSkillId = 0;
};
