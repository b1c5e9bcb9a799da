#pragma once

#include "ui/RichText/MFM_Token.h"
#include "ui/widgets/texts/extLabelTTF.h"

// A message with colours, faces and links, wrapped to a width: a line of the chat, a tip, a notice. MFMParser
// tells how its text is written.
//
//     put(this, tip = MultiFunctionalMessage::create()).at(20, 10);
//     tip->setRectWidth(400);
//     tip->appendString(text(Text::Rules));
class MultiFunctionalMessage : public Layer
{
public:
    enum INC_DIRECTION
    {
        INC_UPWARD,    // the last line stands at the node's place
        INC_DOWNWARD   // the first one does
    };

    static MultiFunctionalMessage* create();
    static MultiFunctionalMessage*
    create(const std::string& text, const std::string& font, float fontSize);   // unused
    bool init() override;

    // For what is added from then on
    void setFont(const std::string& name, float size)
    {
        m_fontName = name;
        m_fontSize = size;
    }
    void setNormalFontColor(Color3 color) { m_color = color; }
    void setStrokeSize(float size) { m_strokeSize = size; }
    void setRectWidth(float width) { m_rectWidth = width; }
    void setEnableWrap(bool wrap) { m_wrap = wrap; }   // false: one line, however long
    void setLineMaxHeight(float height) { m_lineMaxHeight = height; }
    void setLineDistance(int distance) { m_lineDistance = distance; }
    void setIsBaseId(bool isBaseId) { m_isBaseId = isBaseId; }   // of the items in its links
    void setIncDirection(INC_DIRECTION direction);

    // Links. Commands have the handlers 1 mineHelp, 2 copyLink and 3 alchemistLink. The data are the number
    // of the item or of the command.
    void setEquipHandler(IExtLabelTTFHandler* handler) { m_equipHandler = handler; }
    void setNameHandler(IExtLabelTTFHandler* handler) { m_nameHandler = handler; }
    void setCommandHandler(int slot, IExtLabelTTFHandler* handler);
    void setNameToucheEnable(bool enable);
    void setLabelToucheEnable(bool enable) { m_linksEnabled = enable; }

    // The content, in this order
    void drawChannel(const std::string& text, Color3 color);
    // The sex is 1 for a man and 2 for a woman. The data are for the name's handler.
    void drawNameAndSex(const std::string& name, Color3 color, int sex, int vipLevel, std::any data);
    void appendString(const std::string& text, Markup markup = Markup::Full);

    // After the text
    float getAbsHeight() const { return getContentSize().height; }   // of all lines with their gaps
    float getMaxMessageDisplayWidth() const { return getContentSize().width; }

private:
    void addToken(const MFM_Token& token);
    void addText(const MFM_Token& token, Color3 color, IExtLabelTTFHandler* handler);
    void addLabel(const std::string& text, Color3 color);
    extLabelTTF* addLink(const std::string& text, Color3 color, IExtLabelTTFHandler* handler, bool enabled);
    void add(Node* piece, float above = 0);   // that far above the line
    bool isFull(float width, float more) const;
    void startLine();

    Node* m_content = nullptr;
    Point m_pen;               // where the next piece comes to stand in m_content
    bool m_hasLines = false;   // more than one

    std::string m_fontName = "Arial";
    float m_fontSize = 16, m_strokeSize = 0, m_rectWidth = 255, m_lineMaxHeight = 32;
    int m_lineDistance = 10;
    Color3 m_color;
    bool m_wrap = true, m_isBaseId = false, m_namesEnabled = true, m_linksEnabled = true;
    INC_DIRECTION m_direction = INC_UPWARD;

    extLabelTTF* m_name = nullptr;
    WeakPtr<IExtLabelTTFHandler> m_equipHandler, m_nameHandler, m_commandHandlers[4];
};
