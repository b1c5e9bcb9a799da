#pragma once

#include "ui/widgets/frames/DialogFrame.h"

class InputTextField;

// Sends a reward code as it is typed, and closes. The server's answer is shown without it.
class ExchangeReward : public DialogFrame
{
public:
    static ExchangeReward* create();
    bool init() override;

private:
    void send();

    InputTextField* m_code = nullptr;
};
