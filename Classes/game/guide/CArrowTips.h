#pragma once

#include "game/guide/ArrowTip.h"
#include "game/guide/GuideResultBase.h"

// A step that points at an element of a window, or at an item in the bag.
class CArrowTips : public GuideResultBase
{
public:
    CArrowTips(bool locks, int window, ArrowTipsData arrow) : CArrowTips(locks, window, std::vector{arrow}) {}

    void Start() override;
    void Stop() override;

protected:
    CArrowTips(bool locks, int window, const std::vector<ArrowTipsData>& arrows);

    virtual bool isTerm() const { return false; }

private:
    struct Entry
    {
        ArrowTipsData arrow;
        WeakPtr<ArrowTip> tip = {};
        bool onMapEntry = false;   // the tip is the entry's child, and stays with it

        bool isShown() const;
    };

    bool drawOnMapEntry(Entry& entry);
    void drawOnScene(Entry& entry, bool& lockTaken);
    void lockOn(const ArrowTipsData& arrow) const;
    TargetFinder finderOf(const ArrowTipsData& arrow, const std::optional<Rect>& area) const;

    const int m_window;
    std::vector<Entry> m_entries;
    bool m_drawn = false;   // since the last stop, though the tips may have gone with their scene
};

// A step with several arrows in one window. The screen is locked on the first target's own rectangle,
// whatever its area.
class CArrowTipsTerm : public CArrowTips
{
public:
    CArrowTipsTerm(bool locks, int window, const std::string& term)
        : CArrowTips(locks, window, parseTerm(term))
    {}

private:
    bool isTerm() const override { return true; }
};
