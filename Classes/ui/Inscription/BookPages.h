#pragma once

#include "ui/Inscription/InscriptionPage.h"

// The seven pages of the book, and all that they give.
class InscriptionMainPage : public InscriptionPage
{
public:
    using InscriptionPage::InscriptionPage;
    bool init() override;

    void onPlaced() override;
};

// One page of the book, with the inscriptions that fit on it.
class InscriptionDetailPage : public InscriptionPage
{
public:
    using InscriptionPage::InscriptionPage;
    bool init(int page);

    void onPlaced() override;
    void onRefused(int code) override;

private:
    void showOwnBonuses();
    void showSetBonuses();
    void onPlace(int row);
    void onClear();

    int m_page = 0;
    std::vector<int> m_levels;
    Node* m_details = nullptr;
};
