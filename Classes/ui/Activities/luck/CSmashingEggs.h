#pragma once

#include "ui/Activities/luck/FestivalPage.h"

#include <array>

class CReadNetData;

// A holiday's three eggs, which are smashed for gold. Who has smashed enough may buy its title.
class CSmashingEggs : public FestivalPage
{
public:
    static CSmashingEggs* create(int activityId);
    bool init(int activityId);
    ~CSmashingEggs() override;

private:
    void showEgg(int index);
    void showRules();
    void showSmashes();
    void offerSmash(int index);
    void offerTitle();
    void buyTitle();

    void onInfo(const CReadNetData& packet);
    void onSmashed(const CReadNetData& packet);
    void onTitle();
    void onRefused(const CReadNetData& packet);

    int m_activityId = 0;
    std::array<int, 3> m_prices{};
    int m_used = 0, m_allowed = 0;
    int m_smashes = 0, m_smashesForTitle = 0, m_titlePrice = 0, m_titleId = 0;
    int m_lastEgg = 0;   // from 0
    Node* m_info = nullptr;
    Label* m_count = nullptr;
};

void ShowCSmashingEggsAuto(int activityId);
