#pragma once

#include "engine/scene/Node.h"

struct ChangeProperty;
struct FashionDressBaseInfo;
struct shuxing_xml;

// What one costume gives, with the button that buys it or raises its spirit.
class FashionDressInfoPanel : public Node
{
public:
    static FashionDressInfoPanel* create();
    bool init() override;

    void refereshData(int dressId);
    void selfReferesh();

private:
    void addHeader(const FashionDressBaseInfo& dress, const shuxing_xml& costume);
    void addLevel(int caption, const std::string& level, const ChangeProperty& gives, float y);

    void onAction();
    void buy(const shuxing_xml& costume);
    void raiseSpirit(const FashionDressBaseInfo& dress, const shuxing_xml& costume);

    int m_dressId = 0;
    Node* m_content = nullptr;
    class UIGButton* m_action = nullptr;
};
