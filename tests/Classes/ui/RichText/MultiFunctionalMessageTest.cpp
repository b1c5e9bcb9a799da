/*
 * Lays out chat messages in a real scene and checks where the pieces land, what size results and
 * which handler hears of a tap. Pieces are read back from the message's first child as strings of
 * position and text, in the order they were added. Expected positions follow from the width of a
 * digit, the width of a face and the line height, so another font size or picture size changes all
 * these numbers.
 */
#include "ui/RichText/MultiFunctionalMessage.h"

#include "tests/PictureStage.h"

namespace
{
struct MultiFunctionalMessageTest : PictureStage
{
    // Keeps the number of the last link touched. The cast throws if a link hands over something
    // other than an int.
    struct Handler : Object, IExtLabelTTFHandler
    {
        void OnTouchBeganTouched(Touch*, const std::any&) override {}
        void OnTouchEnded(Touch*, const std::any& data) override { touched = std::any_cast<int>(data); }
        int touched = 0;
    };

    // The pictures are 20 by 20, which gives the faces their width in the expected positions. They
    // are written before a message can ask for them.
    MultiFunctionalMessageTest()
    {
        for (const char* name : {"05.png", "30.png", "chatVipIcon.png", "femaleIcon.png"})
            assets.write(name, Assets::png(20, 20, Color4(255, 0, 0)));
        message = put(scene, MultiFunctionalMessage::create()).at(100, 100);
        message->setFont("Arial", 20);
    }

    // "0,0 Hello": the place of each piece, and its text if it has one.
    std::vector<std::string> pieces()
    {
        std::vector<std::string> all;
        for (auto& piece : message->getChildren()[0]->getChildren())
        {
            // A piece may be a label itself or hold one as its first child; both are read the same
            // way. Pieces with neither show their position alone.
            auto* label = dynamic_cast<Label*>(piece.get());
            if (!label && piece->getChildrenCount())
                label = dynamic_cast<Label*>(piece->getChildren()[0].get());
            all.push_back(
                std::to_string(int(piece->getPositionX())) + "," +
                std::to_string(int(piece->getPositionY())) + (label ? " " + label->getText() : ""));
        }
        return all;
    }
    using Pieces = std::vector<std::string>;

    MultiFunctionalMessage* message;
};
}

// A digit is 11 points wide, a face 20.
TEST_F(MultiFunctionalMessageTest, WrapsBetweenCharacters)
{
    // With 50 points, "12" and a face reach 42, so the next digit of 11 no longer fits and starts
    // the second line. Four digits make 44, a fifth would make 55. Five lines of 42 give the
    // height of 210. No 31.png was written, and "/31" comes out as text.
    message->setRectWidth(50);
    message->appendString("");
    EXPECT_EQ(message->getContentSize(), Size());
    message->appendString("12/05#color[00FF00]34567890\n1/305/05/31");
    EXPECT_EQ(
        pieces(), (Pieces{
                      "0,0 12", "22,0", "0,-42 3456", "0,-84 7890", "0,-126 1", "11,-126", "31,-126 5",
                      "0,-168", "20,-168 /31"}));
    EXPECT_EQ(message->getContentSize(), (Size{50, 210}));
    // Growing upwards puts the first line at 168, four lines above the last one; growing downwards
    // leaves it at 0.
    EXPECT_EQ(message->getChildren()[0]->getPositionY(), 168);
    message->setIncDirection(MultiFunctionalMessage::INC_DOWNWARD);
    EXPECT_EQ(message->getChildren()[0]->getPositionY(), 0);
}

TEST_F(MultiFunctionalMessageTest, GoesOnWhereTheLastTextEnded)
{
    // Lines lie 18 + 2 = 20 apart. "123" ends at 33, so of "456" only the 4 still fits before 50
    // and "56" moves down.
    message->setRectWidth(50);
    message->setLineMaxHeight(18);
    message->setLineDistance(2);
    for (const char* text : {"123", "456", "7"}) message->appendString(text);
    EXPECT_EQ(pieces(), (Pieces{"0,0 123", "33,0 4", "0,-20 56", "22,-20 7"}));
    EXPECT_EQ(message->getAbsHeight(), 40);

    message = put(scene, MultiFunctionalMessage::create("1\n2", "Arial", 20));
    // Without wrapping the width of 5 has no effect and a line break in the text is dropped: the 6
    // follows at 11 + 33 = 44. The break in the first text was laid out before the switch and
    // remains.
    message->setEnableWrap(false);
    message->setRectWidth(5);
    message->appendString("345\n6");
    EXPECT_EQ(pieces(), (Pieces{"0,0 1", "0,-42 2", "11,-42 345", "44,-42 6"}));
}

TEST_F(MultiFunctionalMessageTest, BeginsWithChannelAndSender)
{
    message->drawChannel("12", White);
    RefPtr<Handler> handler = new Handler;
    handler->release();
    message->setNameHandler(handler);
    // The pointer is moved into the message, so the weak one shows when the message lets go of it.
    // That happens not at the removal itself but by the end of the next step.
    auto sender = std::make_shared<int>(7);
    std::weak_ptr<int> watched = sender;
    message->drawNameAndSex("34", Gold, 2, 1, std::move(sender));
    message->appendString("5");
    EXPECT_EQ(pieces(), (Pieces{"0,0 12", "22,0", "40,3", "60,0 34", "82,0 5"}));
    EXPECT_EQ(message->getMaxMessageDisplayWidth(), 93);

    message->removeFromParent();
    EXPECT_FALSE(watched.expired());
    step();
    EXPECT_TRUE(watched.expired());
}

TEST_F(MultiFunctionalMessageTest, LinksReportTheirNumber)
{
    RefPtr<Handler> items = new Handler, rooms = new Handler;
    items->release();
    rooms->release();
    message->setEquipHandler(items);
    for (int slot : {-1, 2, 4}) message->setCommandHandler(slot, rooms);
    message->setRectWidth(50);
    // The second link is cut into three pieces by the wrapping, and a tap on the last of them must
    // still report 57. The item link goes to the equipment handler, the command to the other.
    message->appendString("1[2#1234]#copyLink[57ababab]");
    ASSERT_EQ(pieces(), (Pieces{"0,0 1", "11,0 [2]", "34,0 a", "0,-42 baba", "0,-84 b"}));
    tap(120, 190);   // the upper line
    EXPECT_EQ(items->touched, 1234);
    tap(105, 105);   // the last one
    EXPECT_EQ(rooms->touched, 57);

    items->touched = 0;
    message = put(scene, MultiFunctionalMessage::create()).at(400, 100);
    message->setEquipHandler(items);
    message->setLabelToucheEnable(false);
    message->appendString("[2#1234]");
    tap(410, 105);
    EXPECT_EQ(items->touched, 0);
}
