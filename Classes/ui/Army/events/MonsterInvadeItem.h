#pragma once

#include "ui/widgets/texts/Caption.h"

class UIGButton;

// One of the invasion's three dungeons, with how often it can still be fought. A tap enters it.
class MonsterInvadeItem : public Node
{
public:
    static MonsterInvadeItem* create();
    bool init() override;

    void setCopyId(int copyId) { m_copyId = copyId; }
    void setName(const std::string& name) { m_name->setText(name); }
    void setLeftCount(int count);   // below 0 it is unknown
    void setEnable(bool enabled);

private:
    void onClick();

    int m_copyId = -1;
    UIGButton* m_button = nullptr;
    Label *m_name = nullptr, *m_count = nullptr;
};
