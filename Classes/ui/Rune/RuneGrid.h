#pragma once

#include "ui/Rune/RuneBox.h"

// Slots that show a list of the model. A rune is moved among them, or over to the other grid; each move is a
// request, and the slots change only when the server has sent its lists.
class RuneGrid : public Node, public RuneListener
{
public:
    void setLitener(RuneGrid* other) { m_other = other; }

    RuneBox* getRuneBoxByIndex(int index) const;   // these two are null when there is none
    const PlayerAmulet* getRune(int index) const;
    int getEmptyPosition() const;   // an index, or -1

    void onClick(const RuneListenerData& data) override;
    void onDoubleClick(const RuneListenerData& data) override;
    void onDragEnd(const RuneListenerData& data) override;
    void onLockClick(const RuneListenerData& data) override;

protected:
    void addBox(RUNE_BOX_TYPE type, Point place);
    // Gives the slots that it has filled, in the order of the list.
    std::vector<RuneBox*>
    showRunes(const std::vector<PlayerAmulet>& runes, int PlayerAmulet::*slot, int openSlots, int logText);

private:
    bool isAt(Point inWorld) const;
    RuneBox* getBoxAt(Point inWorld) const;
    void move(const RuneBox* from, const RuneBox* to);

    std::vector<RuneBox*> m_boxes;
    RuneGrid* m_other = nullptr;
};

class RuneBagBox : public RuneGrid
{
public:
    static RuneBagBox* create();
    bool init() override;

    void refereshBagItem(const RuneModel& model);
};

class RuneLoadBox : public RuneGrid
{
public:
    static RuneLoadBox* create();
    bool init() override;

    void refereshLoadItem(const RuneModel& model);
};
