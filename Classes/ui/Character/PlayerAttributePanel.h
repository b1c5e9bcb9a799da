#pragma once

#include "common/Notices.h"
#include "game/records/PlayerData.h"
#include "ui/Skills/SkillProtos.h"
#include "ui/widgets/frames/ScreenFrame.h"

class BackpackView;
class PlayerAttributePlayer;
class TabRow;
struct ITEM_ATTRIBUTE;

enum class PlayerPanelTag
{
    Equipment,
    Attributes,
    QuickSlots,
    Titles
};

namespace CharacterNotice
{
constexpr UiNotice::Id ClosePanel{96};
}

// The character window: the player's own with its four pages, or a look at another player.
class PlayerAttributePanel : public ScreenFrame
{
public:
    enum Type
    {
        Own,
        Viewed
    };
    static constexpr int ViewTag = 123, ViewZ = 200;   // in the scene, of another player: over a chat

    static PlayerAttributePanel* create(PlayerPanelTag page);
    static PlayerAttributePanel* create(const PlayerData& other);
    bool init(PlayerPanelTag page);
    bool init(const PlayerData& other);

    void setPlayerEquipment(ITEM_ATTRIBUTE* item);   // another player's is copied
    const PlayerData& getPlayerData() const;         // the player's own is up to date
    Type getType() const { return m_type; }
    // Learnt and active.
    const std::vector<SkillProtos>& getSkillProtosVec() const { return m_skills; }   // unused
    // Null on other pages.
    BackpackView* GetBackPackViewPoint() const { return m_bag.get(); }   // unused

    void close() override;

private:
    bool initFrame(Type type);
    void onTab(int index);
    void onBagItemChosen();
    void showPage(PlayerPanelTag page);
    void showBag(bool shown);
    Node* addEquipmentPage();
    void getPlayerEquipment();   // shows what the hero wears
    void getNetSkillProtos(const CReadNetData& packet);

    PlayerData m_other;
    Type m_type = Own;
    std::vector<SkillProtos> m_skills;
    TabRow* m_tabs = nullptr;
    Node* m_page = nullptr;
    WeakPtr<PlayerAttributePlayer> m_equipment;
    WeakPtr<BackpackView> m_bag;
};

// Unless a feature's panel is open.
void ShowCharacterPanel(PlayerPanelTag page = PlayerPanelTag::Equipment);
