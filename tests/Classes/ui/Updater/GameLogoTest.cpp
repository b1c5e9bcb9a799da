/*
 * Two plain pictures of different colours serve as logos, so one pixel tells which is showing as
 * the scene is stepped from the first logo to the second and on to the updater. The updater's
 * message is then read from the labels in the running scene.
 */
#include "ui/Updater/GameLogo.h"

#include "engine/text/Label.h"
#include "tests/Assets.h"
#include "tests/Stage.h"

using GameLogoTest = Stage;

// Without Java there is no storage, and the updater says so.
TEST_F(GameLogoTest, LeadsToTheUpdater)
{
    const Assets assets;
    assets.write("logo.jpg", Assets::png(900, 600, Color4(200, 0, 0)));
    assets.write("platformLogo.jpg", Assets::png(900, 600, Color4(0, 200, 0)));
    Director::get().runScene(GameLogo::scene());
    step();
    EXPECT_EQ(pixel(480, 320), Color4(200, 0, 0));
    // A 900 x 600 picture centred on (480, 320) starts at x = 30 and y = 20, so this corner shows
    // the background.
    EXPECT_EQ(pixel(5, 5), Color4(0, 0, 0));
    step(3);
    EXPECT_EQ(pixel(480, 320), Color4(0, 200, 0));
    step(3);
    steps(2);

    std::string shown;
    std::function<void(Node*)> read = [&](Node* node) {
        if (auto* label = dynamic_cast<Label*>(node); label && label->isShown()) shown += label->getText();
        for (auto& child : node->getChildren()) read(child);
    };
    read(Director::get().getRunningScene());
    EXPECT_NE(shown.find("Chưa có thẻ SD"), std::string::npos) << shown;
    EXPECT_EQ(shown.find("Đang"), std::string::npos) << shown;
}
