#pragma once

#include "ui/widgets/frames/DialogFrame.h"

class CheckBox;
class ProgressBar;
struct ChangeProperty;
struct jinjie_xml;

std::string trainedLevelText(const ChangeProperty& trained);   // rank and level

// The training that all costumes share. At certain levels it stops until the player advances.
class TrainPanel : public DialogFrame
{
public:
    static TrainPanel* create();
    bool init() override;

private:
    enum Mode
    {
        Single,
        Batch
    };

    void addValue(Point left, float right, int caption, Color3 color, Node* value);
    void addGoldOption();
    void addProgress();
    void refereshData();
    void showBonuses();

    void trainDispose(Mode mode);
    void advance();
    static Node* getAdvancedTipNode(const jinjie_xml& next);

    Label *m_level = nullptr, *m_experience = nullptr;
    Node* m_bonuses = nullptr;
    CheckBox* m_withGold = nullptr;
    ProgressBar* m_bar = nullptr;
};
