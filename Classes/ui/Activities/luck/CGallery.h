#pragma once

#include "ui/Activities/luck/GalleryExchange.h"
#include "ui/widgets/frames/GameWindow.h"
#include "ui/widgets/lists/RecordList.h"
#include "ui/widgets/texts/ColorLabel.h"

class CReadNetData;

// The treasure draw. What is drawn waits until it is taken, and nothing more can be drawn meanwhile.
class CGallery : public GameWindow
{
public:
    static CGallery* create();
    bool init() override;

private:
    enum Draw
    {
        Once = 1,
        Many
    };

    void addBox(const Rect& box, const char* title);
    void addExchangeButton();
    void addLists();
    void showState();
    void showPoints();
    void showWaitingItems();
    void showDraw(Draw draw, float x);
    void offerDraw(Draw draw);

    void onInfo(const CReadNetData& packet);
    void onPreview(const CReadNetData& packet);
    void onExchanges(const CReadNetData& packet);
    void onBought(const CReadNetData& packet);
    void onDrawn(const CReadNetData& packet);
    void onTaken();
    void onRefused(const CReadNetData& packet);

    Node* m_state = nullptr;
    Label *m_title = nullptr, *m_points = nullptr;
    RecordList<int>* m_preview = nullptr;
    RecordList<LabeTTFColorData>* m_luckyDraws = nullptr;
    RefPtr<GalleryExchange> m_exchange;   // the latest, for a purchase that is answered late
};

void ShowCGalleryAuto();
