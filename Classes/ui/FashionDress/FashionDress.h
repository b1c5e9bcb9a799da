#pragma once

#include "ui/widgets/frames/ScreenFrame.h"

class CheckBox;
class FashionDressInfoPanel;
class FashionDressScrollPanel;
struct ChangeProperty;

// What the training of the costumes has brought so far.
class TrainInfo : public Node
{
public:
    static TrainInfo* create();

    void refereshData(const ChangeProperty& total);
};

// The costume window: the hero in the chosen costume, beside all that there are. It shows them once the
// server has told how he looks without one.
class FashionDress : public ScreenFrame
{
public:
    static FashionDress* create();
    bool init() override;

private:
    void initWhenRecvInfo();
    void updateAvaterModel();
    void saveDress();
    void openTrain();

    void disposeSelectDress(int dressId);
    void disposeEvent(int messageId);
    void disposeError(int code);

    Label* m_name = nullptr;
    CheckBox* m_hide = nullptr;
    Node* m_avatar = nullptr;
    TrainInfo* m_trainInfo = nullptr;
    FashionDressInfoPanel* m_info = nullptr;
    FashionDressScrollPanel* m_pages = nullptr;   // null until the view is built
    int m_dressId = 0;
};

void ShowFashionDress(int tag = Node::NoTag, int zOrder = 0);   // over whatever is open
