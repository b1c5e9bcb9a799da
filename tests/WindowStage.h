#pragma once

#include "common/Texts.h"
#include "game/tables/Tables.h"
#include "tests/SentRequests.h"
#include "tests/Shown.h"
#include "tests/TownStage.h"

#include <ranges>

// A veteran's town with the sample's texts and tables, for windows that get replies which no server of a tour
// would send.
class WindowStage : public TownStage
{
protected:
    WindowStage()
    {
        if (text(Text::Traffic).empty()) Multilanguage::getInstance()->loadStrings();
        parseTables();
        logIn(60);
        player().occupation = 1;
        player().bagNumber = 25;
        enterTown();
        requests.take();
    }
    ~WindowStage() override { world().getPlayerItemsMap().clear(); }

    // A reply, which then ends the wait for it.
    static void receive(int messageId, UiNotice::Reply notice, const std::string& body = "")
    {
        CReadNetData packet = packetOf(messageId, body);
        notify(notice, 0, packet);
        LoadingManager::Instance()->OnMsg(messageId, 0);
    }

    static std::vector<std::string> texts() { return shownTexts(world().getScene()); }
    static int timesShown(const std::string& text) { return int(std::ranges::count(texts(), text)); }

    void tapOn(const Node* node)
    {
        ASSERT_TRUE(node);
        const auto [width, height] = node->getContentSize();
        const Point middle = node->toWorldSpace({width / 2, height / 2});
        tap(middle.x, middle.y);
        step();
    }
    void tapOn(const std::string& text)   // the one that was added last
    {
        SCOPED_TRACE(text);
        step();
        tapOn(findShown(world().getScene(), text));
    }

    SentRequests& requests = SentRequests::get();

private:
    static const Label* findShown(Node* node, const std::string& text)
    {
        if (!node->isVisible()) return nullptr;
        for (Node* child : node->getChildren() | std::views::reverse)
            if (const Label* label = findShown(child, text)) return label;
        const auto* label = dynamic_cast<Label*>(node);
        return label && label->getText() == text ? label : nullptr;
    }
};
