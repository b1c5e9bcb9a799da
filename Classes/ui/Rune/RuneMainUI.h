#pragma once

#include "ui/Rune/RuneModel.h"
#include "ui/widgets/frames/GameWindow.h"

class Label;
class RuneBagBox;
class RuneKeeper;
class RuneLoadBox;
class UIRotateButton;

// The rune window: the bag, and below it either the keepers or the runes that are worn.
class RuneMainUI : public GameWindow
{
public:
    static RuneMainUI* create();
    ~RuneMainUI() override;
    bool init() override;

    void close() override;

    // For the controller
    void onInit();
    void refereshRuneKeeper();
    void refereshBagLock();
    void refereshBagItem();
    void refereshLoadItem();
    void updateRuneFight();
    void updateRuneExpLabel();
    void addRune();
    void retateTo();   // turns to the runes that are worn
    RuneBagBox* getBagGrid() const { return m_bag; }
    RuneLoadBox* getLoadGrid() const { return m_worn; }

    Node* GetCanUseRuneWithIndex(int index) const;   // the slot of a rune that can be worn, or null

private:
    void addSwitch();
    void addBottle();
    void createMoneyShow();
    void onChangeBottom(Node*, bool keeperShown);
    void changeComplete(bool keeperShown);
    void openExchangeFrame();

    RuneModel m_model;
    RuneBagBox* m_bag = nullptr;
    RuneLoadBox* m_worn = nullptr;
    RuneKeeper* m_keeper = nullptr;
    Node* m_shield = nullptr;   // keeps touches from both while they slide
    UIRotateButton* m_switch = nullptr;
    Label *m_bottle = nullptr, *m_fight = nullptr;
    WeakPtr<Node> m_exchange;
};
