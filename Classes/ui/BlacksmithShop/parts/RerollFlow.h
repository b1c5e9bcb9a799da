#pragma once

#include "engine/scene/Node.h"
#include "game/items/ItemAttribute.h"
#include "ui/widgets/notices/PendingReply.h"

struct RerollPrice
{
    bool hasStones = true;
    int64_t gold = 0;   // in place of the stones
    int64_t silver = 0;
};

// The questions before the properties of equipment are rolled anew, and the automatic, which rolls again and
// again until a top property turns up or the money runs out.
class RerollFlow : public Node
{
public:
    // The window whose item is rolled.
    class Host
    {
    public:
        virtual ITEM_ATTRIBUTE* getRerollItem() const = 0;   // null without one
        virtual RerollPrice getRerollPrice() const = 0;
        virtual void sendReroll(const ITEM_ATTRIBUTE& item, bool wait) = 0;
        virtual void onAutomatic(bool running) = 0;

    protected:
        ~Host() = default;
    };

    // How the automatic goes on after a result.
    enum class Caution
    {
        AsksForStonesOnly,
        ChecksAllAgain   // and only while the player has more than the price
    };

    static RerollFlow* create(Host* host, Caution caution);   // to be a child of the host

    void rollOnce();
    void beginAutomatic();
    void endAutomatic();
    bool isAutomatic() const { return m_automatic; }
    bool awaitsResult() const { return m_result.isPending(); }   // of the automatic
    void onResult(const std::vector<PlayerEquipViceProp>& result);

    // A top property stands in a row that the item hasn't locked.
    bool isGoldNotLock(const std::vector<PlayerEquipViceProp>& properties) const;

private:
    void onRefused();
    void checkAndThen(bool automatic);
    void start();
    void arm();
    void tick(float seconds);
    void payForNextRoll();

    Host* m_host = nullptr;
    Caution m_caution{};
    bool m_automatic = false, m_armed = false, m_buysStones = false;
    float m_armedFor = 0;
    PendingReply m_roll, m_result;   // the server answers a roll, and sends its result by itself
};

int countLocks(const ITEM_ATTRIBUTE& item);   // among the rows that the windows show
inline constexpr int RerollRows = 5;
