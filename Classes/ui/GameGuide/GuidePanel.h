#pragma once

#include "engine/scene/Node.h"

class GuidePage;

// The game guide: its topics on the left, and the page of one of them on the right. When a page leads away
// the panel's parent goes.
class GuidePanel : public Node
{
public:
    enum FirstPage   // any other number is the first of these
    {
        Fight,
        Stars,
        Silver,
        Experience,
        Stones
    };

    static GuidePanel* create(int firstPage);
    bool init(int firstPage);

private:
    void addTopics();
    void showTopic(int row);
    void systemsetExit();

    std::vector<Node*> m_highlights;   // by row
    GuidePage* m_page = nullptr;       // has its topic's row as its tag
};

// Opens the panel in a window of its own, unless something forbids that.
void ShowGuidePanel(int firstPage);
