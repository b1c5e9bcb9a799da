#pragma once

#include "ui/StrongTips/CStrongTips.h"
#include "ui/widgets/frames/GameWindow.h"
#include "ui/widgets/texts/Colors.h"

// The window of a tip, in the middle of the screen. Its button does what it advises.
class TipWindow : public GameWindow
{
public:
    static TipWindow* create(const _OpenTipsData& tip);   // null when the tip has become pointless
    bool init(const _OpenTipsData& tip);

private:
    using Action = Handler<UIGButton*>;

    bool EquipmentLayer();
    bool SkillLayer();
    bool DefeatLayer();
    bool NoYaoShui();
    bool GifLayer();
    bool DesignationLayer();
    bool PeiYangLayer();

    Label* addFrame(const std::string& title, int actionText, const Action& action, float actionY = 23);
    float addBody(const std::string& text, Point place, Color3 color = Bright);   // gives its right end
    UIGButton* addIcon(int feature, Point place, const Action& action);
    bool addBesideIcon(Node* content, int feature, const Action& action);
    Node* addItem(int itemId);
    void addFightGain();
    Action opening(int feature);
    void ItemCallBack(UIGButton* slot);

    _OpenTipsData m_tip;
    UIGButton* m_slot = nullptr;
};

bool canInherit(const _OpenTipsData& tip);   // what it replaces can hand its strength on
