#pragma once

#include "ui/Chat/ChatFiles.h"
#include "ui/widgets/frames/DialogFrame.h"

class Column;
class Pager;
class ScrollView;
class SpriteFrame;

// What the history holds of the talk with one contact, ten lines a page.
class CChatRecord : public DialogFrame
{
public:
    static CChatRecord* createMsgReocrd(int friendId);
    bool init(int friendId);
    ~CChatRecord() override;

private:
    void showPage(int page);
    Node* createEntry(std::size_t index) const;

    std::vector<msgRecordData> m_records;
    RefPtr<SpriteFrame> m_separator;   // the window may outlast its scene, and so its sheet
    Column* m_entries = nullptr;
    ScrollView* m_view = nullptr;
    Pager* m_pager = nullptr;
};
