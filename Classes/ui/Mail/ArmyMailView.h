#pragma once

#include "engine/render/SheetInUse.h"
#include "ui/Mail/MailPage.h"
#include "ui/widgets/frames/GameWindow.h"

// A letter from one of the army's windows, whose receiver is settled:
//
//     open(ArmyMailView::createArmyView(ArmyMailView::ToPlayer, army.ownerName));
class ArmyMailView : public GameWindow
{
public:
    enum eArmyMailType
    {
        ToPlayer,
        ToWholeArmy
    };

    static ArmyMailView* createArmyView(eArmyMailType type, const std::string& receiver = "");
    bool init(eArmyMailType type, const std::string& receiver);

private:
    void onGetSendMailResult(int error);

    const SheetInUse m_sheet{MailSheet};
};
