#pragma once

#include "engine/base/Object.h"

class CReadNetData;

// Hands the player over to the platform, which takes his money. No answer comes back: the server tells of the
// gold.
class PayMediator : public Object
{
public:
    static PayMediator* getInstance();

    void __requestPayList();   // unused

private:
    PayMediator();

    void __openPayListView();
    void __showNoteMsgBox(const std::string& question);
    void __onNoteMsgBoxOK();
    void __onNoteMsgBoxCancel();
    void __onReceivePayList(const CReadNetData& packet);
};
