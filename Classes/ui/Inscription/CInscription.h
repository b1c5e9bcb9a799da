#pragma once

#include "net/MessageIds.h"
#include "ui/Inscription/InscriptionTable.h"
#include "ui/widgets/frames/GameWindow.h"

#include <optional>

class CReadNetData;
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
    float getCloseX() const { return m_close->boundingBox().x; }
    void InitScene(MenuTag tag);
    void showDetail(int page);
    static constexpr int PatienceSeconds = 30;   // of its requests

    // One tap refines a set step by step: a request, its reply, a pause, and again.
    void beginRefiningSet(int setId, int mode);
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

    void readInscriptions(const CReadNetData& packet);
    void announce(int level) const;
    void onInscriptions(const CReadNetData& packet);
    void onPlaced(const CReadNetData& packet);
    void onCleared(const CReadNetData& packet);
    void onRefined(const CReadNetData& packet);
    void onSetRefined(const CReadNetData& packet);
    void onRefused(const CReadNetData& packet);

    InscriptionBook m_book;
    Additive m_additive;
    std::optional<SetOrder> m_setOrder;   // while it runs
    Node *m_close = nullptr, *m_tabs = nullptr;
    InscriptionPage* m_page = nullptr;
};

void ShowInscriptionAuto();
