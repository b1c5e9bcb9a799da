#pragma once

#include "engine/scene/Layer.h"
#include "engine/text/Label.h"

#include <any>

// Hears of touches on labels, with the data that each of them was given, and passes over data of another type
// than its own. Implemented by objects, which the labels hold weakly.
class IExtLabelTTFHandler
{
public:
    virtual void OnTouchBeganTouched(Touch* touch, const std::any& data) = 0;
    virtual void OnTouchEnded(Touch* touch, const std::any& data) = 0;

protected:
    ~IExtLabelTTFHandler() = default;
};

// A text that can be touched, such as a link. Its place is that of its lower left corner, and it is asked for
// a touch before all nodes above it in the tree.
class extLabelTTF : public Layer
{
public:
    static extLabelTTF* create(
        const std::string& text, const std::string& font, float fontSize, float strokeSize = 0,
        Color3 strokeColor = Black);
    bool init(
        const std::string& text, const std::string& font, float fontSize, float strokeSize,
        Color3 strokeColor);

    void setString(const std::string& text);   // unused
    void wrap(float width);                    // several lines, from the left
    void setColor(Color3 color) override { m_label->setColor(color); }
    Color3 getColor() const override { return m_label->getColor(); }
    void setNeedUnderline(bool underline) { m_underline = underline; }
    void setExtTouchHeight(float height) { m_extTouchHeight = height; }   // above and below the text

    void setHandler(IExtLabelTTFHandler* handler) { m_handler = handler; }
    // What the handler gets.
    void setToucheBeganTouchedData(std::any data) { m_beganData = std::move(data); }   // unused
    void setTouchEndedData(std::any data) { m_endedData = std::move(data); }

    void registerWithTouchDispatcher() override;
    bool touchBegan(Touch* touch) override;
    void touchEnded(Touch* touch) override;
    void touchCancelled(Touch* touch) override;
    void draw() override;

private:
    Label* m_label = nullptr;
    bool m_underline = false;
    float m_extTouchHeight = 0;
    WeakPtr<IExtLabelTTFHandler> m_handler;
    std::any m_beganData, m_endedData;
    WeakPtr<Touch> m_touch;   // the finger on it; further ones change nothing
};
