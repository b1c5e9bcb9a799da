#pragma once

#include "engine/scene/Layer.h"
#include "engine/text/Label.h"

// A bar whose length follows a value, with an optional picture at its end and labels in its middle. A new one
// is full.
class ProgressBar : public Layer
{
public:
    // The bar begins at the offset.
    static ProgressBar*
    create(const std::string& backgroundFile, const std::string& barFile, int max, int min, Point offset);
    static ProgressBar* create(Node* background, Node* bar, int max, int min, Point offset);
    bool init(Node* background, Node* bar, int max, int min, Point offset);

    void setArea(int max, int min);
    void setValue(int value);
    int getValue() const { return m_nValue; }
    int getMax() const { return m_nMax; }

    void addDesc(const std::string& text, int fontSize, Color3 color, bool layoutNow);   // beside the others
    void layoutDesc();   // shows what was added without `layoutNow`
    void clearDesc();

    void addHead(const std::string& fileName);   // in the place of the one that is there
    void removeHead();

private:
    void layoutValue();

    int m_nValue = 0, m_nMax = 0, m_nMin = 0;
    float m_fFullWidth = 0, m_fBarHeight = 0;
    Node *m_pBar = nullptr, *m_pHead = nullptr;
    std::vector<RefPtr<Label>> m_descLabels;
};
