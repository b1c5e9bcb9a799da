#pragma once

#include "engine/scene/Node.h"

class NumberLabel;
class Sprite;
class UIGButton;

// One of the two plates, which is to be tapped exactly so many times.
class DumplingPlate : public Node
{
public:
    enum Result : int
    {
        Untouched = -1,
        Missed,
        Hit,
    };

    // After a tap's own picture comes `kneadedPicture`. The number of taps rises from `tipAt`, a point of the
    // screen.
    static DumplingPlate* create(const char* kneadedPicture, Point tipAt);
    bool init(const char* kneadedPicture, Point tipAt);

    void setTarget(int taps);   // and it is clean again
    void begin();
    void stop();   // later taps don't count
    Result getResult() const;

private:
    void onTap();
    void endKneading();
    void show(const char* picture);

    const char* m_kneadedPicture = nullptr;
    Point m_tipAt;
    Sprite* m_picture = nullptr;
    Node* m_targetText = nullptr;
    int m_target = 0, m_taps = 0;
    bool m_counts = false, m_isKneading = false;
};

// The making of dumplings: two plates, the button between them, and the seconds in its place. It is hidden
// until it is made ready.
class DumplingTurn : public Node
{
public:
    using Over = Handler<int, int>;   // the results of the left and the right plate

    static DumplingTurn* create(Handler<UIGButton*> onBegin, Over onOver);
    bool init(Handler<UIGButton*> onBegin, Over onOver);

    void makeReady(int leftTarget, int rightTarget);
    void begin(int seconds);   // it is over a second after they have run out

private:
    void updateTime();

    Over m_onOver;
    DumplingPlate *m_left = nullptr, *m_right = nullptr;
    Node* m_begin = nullptr;
    NumberLabel* m_digits = nullptr;
    int m_seconds = 0;
};
