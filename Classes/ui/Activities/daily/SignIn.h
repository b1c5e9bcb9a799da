#pragma once

#include "ui/Activities/daily/RewardHelper.h"
#include "ui/widgets/frames/ScreenFrame.h"

class CalendarFrame;
class TabRow;

// The daily sign-in: a calendar, and the chests that so many signed days of a month open.
class SignIn : public ScreenFrame
{
public:
    static SignIn* create();
    bool init() override;

private:
    void addSigning(Node* box);
    void addVipOffer();
    void showChests(int signedDays);
    void showGoods(int chest);
    void openVip();
    void onSignedIn();
    void onRecord(const SignInDetail& record);

    YearMonth m_month = YearMonth::now();
    int m_today = dayOfToday();
    CalendarFrame* m_calendar = nullptr;
    Label* m_count = nullptr;
    UIGButton* m_signButton = nullptr;
    Node *m_rewards = nullptr, *m_goods = nullptr;
    TabRow* m_chests = nullptr;
};

void ShowSignInHelper();
void CloseSignInHelper();   // or whichever panel is open, and the bag with it
