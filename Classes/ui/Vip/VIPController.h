#pragma once

#include "engine/scene/Node.h"
#include "ui/Vip/VIPModel.h"

class CReadNetData;
class VIPView;

// What the pages of the VIP window ask for. The term is the one that the model has.
class VipViewDelegate
{
public:
    virtual void createIntroView() = 0;
    virtual void openVipToSever(const std::string& receiver) = 0;   // empty: for the player himself
    virtual void renewVipToSever() = 0;

protected:
    ~VipViewDelegate() = default;
};

// The VIP window in the scene. It asks for the player's membership and shows that when it comes; otherwise it
// goes without a word.
class VIPController : public Node, public VipViewDelegate
{
public:
    static constexpr int OverPanelTag = 109;   // in the scene, for who opens it from another window

    static VIPController* create(bool noRequest);   // true: it waits for whatever state comes next
    bool init(bool noRequest);

    void tabToLvlIntro();   // without waiting; unused
    VIPView* getView() const { return m_view; }

    void createIntroView() override;
    void openVipToSever(const std::string& receiver) override;
    void renewVipToSever() override;

private:
    void openVipMsgListener(int cause, const CReadNetData& packet);
    void buildView();
    int getTermCode() const;

    VIPModel m_model;
    VIPView* m_view = nullptr;
};

VIPController* openVipPanel(int sceneTag);   // null while the scene has a window with that tag
