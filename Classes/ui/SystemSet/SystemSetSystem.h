#pragma once

#include "ui/SystemSet/SystemSetPage.h"

#include <map>

class CReadNetData;
struct SystemSetData;

// The first page of the settings: the sound, how many players a town shows, and the ways out of the world.
class SystemSetSystem : public SystemSetPage
{
public:
    static SystemSetSystem* create();
    bool init() override;

private:
    void addSound();
    void addSlider(Point place, int32_t SystemSetData::*volume);

    void addPlayersShown();
    void addChoice(int mode, Point place);
    void markPlayersShown();
    void choosePlayersShown(int mode);

    void addAccount();
    void onGetCharacterInfoEx(int error, const CReadNetData& packet);

    std::map<int, Node*> m_dots;   // by the mode that each marks
};
