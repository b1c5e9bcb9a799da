#pragma once

#include "net/MessageIds.h"
#include "ui/Inscription/InscriptionTable.h"
#include "ui/widgets/frames/GameWindow.h"

#include <optional>

class InscriptionPage;

// The window of the inscriptions: the player's book, their refining, and their sets.
class CInscription : public GameWindow
{
public:
    enum MenuTag
    {
        Main,
        Refining,
        Sets
    };

    struct Additive
    {
        bool used = false;
        int which = 0;
    };

    static CInscription* create();
    bool init() override;

    // For its pages
    const InscriptionBook& getBook() const { return m_book; }
    Additive& getAdditive() { return m_additive; }
    void InitScene(MenuTag tag);
    void showDetail(int page);
    static void askPatiently(MessageId::Id request, std::initializer_list<int> values);

    // One key refines a set step by step: a request, its reply, a pause, and again.
    void refineSet(int setId, int mode);
    void StartToNextJingLian();
    void StopNextJingLian();

private:
    struct SetOrder
    {
        int setId, mode;
    };

    void show(MenuTag tab, int guideElement, const std::function<InscriptionPage*()>& create);
    void addTabs(MenuTag open);
    void AutoNextJingLianCallBack();

    void readInscriptions(void* packet);
    void announce(int level) const;
    void onInscriptions(int, void* packet);
    void onPlaced(int, void* packet);
    void onCleared(int, void* packet);
    void onRefined(int, void* packet);
    void onSetRefined(int, void* packet);
    void onRefused(int, void* packet);

    InscriptionBook m_book;
    Additive m_additive;
    std::optional<SetOrder> m_setOrder;   // while it runs
    Node* m_tabs = nullptr;
    InscriptionPage* m_page = nullptr;
};

void ShowInscriptionAuto();
