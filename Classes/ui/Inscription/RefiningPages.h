#pragma once

#include "ui/Inscription/InscriptionPage.h"

class CheckBox;

// Refines an inscription to the next level, perhaps with an additive.
class InscriptionRefiningPage : public InscriptionPage
{
public:
    using InscriptionPage::InscriptionPage;
    bool init() override;

    void onRefused(int code) override;

private:
    struct AdditiveCount
    {
        Label* label;
        int caption, itemId;
    };

    void recount() override
    {
        InscriptionPage::recount();
        recountAdditives();
    }
    void recountAdditives();
    void addAdditiveChoice();
    void onAdditive(CheckBox* tapped);
    void onLevel(int row) { showLevel(m_levels[row]); }
    void showLevel(int level);
    void showItem(int itemId, float x, const std::string& name, const std::string& note);
    void showAdditives();
    void onRefine(UIGButton* button);

    std::vector<int> m_levels;
    int m_level = 0;   // whose details are shown
    Node* m_details = nullptr;
    std::vector<CheckBox*> m_additives;   // each has its number as its tag
    std::vector<AdditiveCount> m_additiveCounts;
};

// The sets, each of which can be refined with one tap until it is complete.
class InscriptionSetPage : public InscriptionPage
{
public:
    using InscriptionPage::InscriptionPage;
    bool init() override;

    void onSetRefined() override;
    void onRefused(int code) override;

private:
    void showSet(int row);
    void showParts(const InscriptionSet& set);
    void onOneKey(int setId, int mode);
    void stop();

    Node* m_details = nullptr;
};
