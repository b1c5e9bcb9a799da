#pragma once

#include "ui/widgets/frames/GameWindow.h"

class CReadNetData;
class Label;
struct JieRiHuoDongChildData;
struct JieRiHuoDongData;

// A holiday: what it is about, and a picture for each of up to three things that can be done at it. Its
// buttons rest while one of their windows is open.
class JieRiHuoDongMenu : public GameWindow
{
public:
    static JieRiHuoDongMenu* create(const JieRiHuoDongData& holiday);   // null without its layout
    bool init(const JieRiHuoDongData& holiday);

    bool isTouchEnable() const { return m_openWindows == 0; }
    void close() override;

private:
    Label* write(int tag, const std::string& words, float outline = 2);
    void fillSlot(int slot, const JieRiHuoDongChildData* activity);
    void openActivity(int id);
    void onHolidayWindow(int closed);
    void onPoints(const CReadNetData& packet);

    int m_openWindows = 0;
};
