#pragma once

#include "ui/widgets/frames/DialogFrame.h"

class ListRow;

// What the player can do while there is no quest to follow: the day's ways to experience, and the quests that
// ask him to grow stronger.
class AutoTaskTip : public DialogFrame
{
public:
    struct Suggestion
    {
        struct Figure
        {
            std::string caption, value = {};
        };

        std::string icon, name;   // the icon in systemMenu/
        std::vector<Figure> figures;
        std::function<void()> go;
        bool isFinished = false;
    };

    static AutoTaskTip* create();
    bool init() override;

private:
    void showPage(int tab);
    void addList(int heading, std::vector<Suggestion> suggestions);
    void fillRow(ListRow* row, const Suggestion& suggestion);
    UIGButton* leavingButton(int caption, std::function<void()> go, Size size = {});

    Node* m_page = nullptr;   // with its tab as its tag
};
