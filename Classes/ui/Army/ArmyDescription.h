#pragma once

#include "ui/widgets/frames/DialogFrame.h"

class InputTextField;

// Lets an officer rewrite the army's description or its notice. The other text is sent along unchanged.
class ArmyDescription : public DialogFrame
{
public:
    enum Mode
    {
        Description,
        Notice
    };

    static ArmyDescription* create(Mode mode, const std::string& description, const std::string& notice);
    bool init(Mode mode, const std::string& description, const std::string& notice);

private:
    void onOk();

    bool m_editsNotice = false;
    std::string m_description, m_notice;
    InputTextField* m_field = nullptr;
};
