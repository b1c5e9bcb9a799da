#pragma once

#include "ui/widgets/frames/DialogFrame.h"

class CReadNetData;
class Line;
class ProgressBar;

// The window in which the player pays for a roll on four attributes, and then keeps or drops what it brings.
class PlayerCulturePanel : public DialogFrame
{
public:
    static PlayerCulturePanel* create();
    bool init() override;

    void setPlayerData(const CReadNetData& packet);   // the reply that opens it
    void close() override;

private:
    using Values = std::array<int, 4>;   // strength, body, sharp and magic, as all messages have them

    struct Attribute
    {
        ProgressBar* bar = nullptr;
        Label* change = nullptr;
    };

    struct Option
    {
        UIGButton* button = nullptr;
        Node* dot = nullptr;
        Line* caption = nullptr;
        Label* cost = nullptr;
    };

    void addPlayer();
    float addAttributes();   // these two give the height at which they end
    float addOptions(float y);
    void addOption(int sign, const std::string& name, Point place);
    void addExperience();
    void addButtons(float y);

    void chooseOption(int sign);
    void setPlayerBaseData();
    void showPower(int power);
    void showValues(int experience, const Values& values);
    void showRoll(const Values& changes, int power);
    void clearAllChangeData();
    void showSaveButtons() { showButtons(true); }
    void showCultureButtons() { showButtons(false); }
    void showButtons(bool rollWaits);

    void onCulture();
    void onSave();
    void onCancel();
    void setCultureData(const CReadNetData& packet);
    void onSaveCancleResponse(const CReadNetData& packet);
    void playAttriUpEffect();
    Action* playGain(Label* change, Point place);

    Node* m_headFrame = nullptr;
    Label *m_name = nullptr, *m_level = nullptr;
    Label *m_powerCaption = nullptr, *m_power = nullptr, *m_powerChange = nullptr;
    std::array<Attribute, 4> m_attributes;
    ProgressBar* m_experience = nullptr;
    std::map<int, Option> m_options;   // by sign
    int m_sign = 0;                    // of the chosen one
    UIGButton *m_culture = nullptr, *m_save = nullptr, *m_cancel = nullptr;
    int m_pendingPower = 0;
    int m_lastPower = 0, m_powerDifference = 0;
};

int getCultureVipLevel(int sign);   // 99 when there is no such style
