#pragma once

#include "ui/widgets/frames/GameWindow.h"

class CReadNetData;

// Offers a fallen hero to rise where he lies, or to leave the dungeon. It shows once the server has told on
// what terms.
class CopyResurrection : public GameWindow
{
public:
    static constexpr int ZOrder = 10;   // in the scene

    static CopyResurrection* create(int sceneId);
    bool init(int sceneId);

private:
    void onTerms(const CReadNetData& packet);
    void addTerms(int revivalsLeft);
    void addButtons(int freeRevivals, int revivalsLeft);
    void onRevived(const CReadNetData& packet);

    bool m_hasTerms = false;
};

void askForRevival();   // a free one, while the hero has any
