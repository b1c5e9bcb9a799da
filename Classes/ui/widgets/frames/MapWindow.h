#pragma once

#include "ui/widgets/frames/GameWindow.h"

class ScrollView;

// A map that is dragged over the whole screen with its margins, under a title and a close button:
//
//     if (!MapWindow::init(map, "Trialsland/title.png")) return false;
//     put(map, stage).at(362, 535);
class MapWindow : public GameWindow
{
public:
    bool
    init(Node* map, const std::string& title, const CloseCorner& close = {8, 5});   // shows its upper left

protected:
    ScrollView* getMapView() const { return m_mapView; }
    UIGButton* getCloseButton() const { return m_closeButton; }

private:
    ScrollView* m_mapView = nullptr;
    UIGButton* m_closeButton = nullptr;
};
