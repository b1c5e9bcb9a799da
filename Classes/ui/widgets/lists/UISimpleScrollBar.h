#pragma once

#include "engine/widgets/ScrollView.h"

// A scroll bar of two pictures that only shows how far a vertical view is scrolled.
class UISimpleScrollBar : public Node
{
public:
    // Null when a picture is missing, or for a view that goes sideways.
    static UISimpleScrollBar*
    create(ScrollView* view, const std::string& barImage, const std::string& lumpImage);
    bool init(ScrollView* view, const std::string& barImage, const std::string& lumpImage);
    void visit() override;

private:
    WeakPtr<ScrollView> m_view;
    Node *m_bar = nullptr, *m_lump = nullptr;
};
