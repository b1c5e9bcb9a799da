#pragma once

#include "ui/SystemSet/SystemSetPage.h"

// The second page of the settings, which leads to the list of confirmations.
class SystemSetFunction : public SystemSetPage
{
public:
    static SystemSetFunction* create();
    bool init() override;

private:
    void openConfirmations();
};
