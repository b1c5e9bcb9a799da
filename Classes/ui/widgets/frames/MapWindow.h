#pragma once

#include "ui/widgets/buttons/CommonHelpButton.h"
#include "ui/widgets/frames/GameWindow.h"

class ScrollView;

// A map that is dragged over the whole screen with its margins, under a title, a help and a close button:
//
//     if (!MapWindow::init(map, "Trialsland/title.png", CommonHelpButton::TrialLand)) return false;
//     put(map, stage).at(362, 535);
class MapWindow : public GameWindow
{
public:
    bool init(Node* map, const std::string& title, CommonHelpButton::UIFlags help);   // shows its upper left

protected:
    static Rect getWholeScreen();
    ScrollView* getMapView() const { return m_mapView; }

private:
    ScrollView* m_mapView = nullptr;
};
