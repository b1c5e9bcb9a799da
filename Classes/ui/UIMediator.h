#pragma once

// Opens the windows of all features.
class UIMediator
{
public:
    static UIMediator* getInstance();

    void clearup();   // the old scene's menu bars are gone

    // Whether the top menu bar shows the holiday activity, once it is built anew.
    void setShowJieRiHuoDong(bool shown) { m_bShowJieRiHuoDong = shown; }
    bool getShowJieRiHuoDong() const { return m_bShowJieRiHuoDong; }

private:
    bool m_bShowJieRiHuoDong = false;
};
