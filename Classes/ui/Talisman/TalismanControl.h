#pragma once

#include "common/Notices.h"
#include "ui/widgets/frames/GameWindow.h"

// The server's replies, for the talisman window. Each brings the packet, which begins with the talisman's id.
namespace TalismanNotice
{
constexpr UiNotice::Reply Evolved{732};
constexpr UiNotice::Reply BrokenUp{733};
constexpr UiNotice::Reply Used{734};   // behind the id stands 0 when it was sent out
}

// Holds the talisman window, tells it of the server's replies, and shows the refusals.
class TalismanControl : public GameWindow
{
public:
    static void showTalismanMainView();   // unless a feature's panel is open
    static TalismanControl* create();
    bool init() override;

    void exit() { removeFromParent(); }

private:
    void onTalismanActionResponse(int messageId, const CReadNetData& packet);
    void onTalismanErrorInfo(int code);
};
