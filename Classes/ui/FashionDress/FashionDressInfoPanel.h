#pragma once

#include "engine/scene/Node.h"

class Label;
struct ChangeProperty;
struct FashionDressBaseInfo;
struct shuxing_xml;

// What one costume gives, with the button that buys it or raises its spirit. Without a costume there are only
// the headings.
class FashionDressInfoPanel : public Node
{
public:
    static FashionDressInfoPanel* create();
    bool init() override;

    void refereshData(int dressId);
    void selfReferesh();

private:
    struct Row
    {
        Label *heading = nullptr, *value = nullptr;
        float y = 0;
    };

    Row addRow(int caption, Point place, Color3 color);
    void showLevel(const Row& row, const std::string& level, const ChangeProperty& gives);

    void onAction();
    void buy(const shuxing_xml& costume);
    void raiseSpirit(const FashionDressBaseInfo& dress, const shuxing_xml& costume);

    int m_dressId = 0;
    Label *m_name = nullptr, *m_state = nullptr, *m_timeLeft = nullptr, *m_cost = nullptr;
    Row m_thisLevel, m_nextLevel;
    Node* m_bonuses = nullptr;
    class UIGButton* m_action = nullptr;
};
