#pragma once

#include "engine/files/Files.h"
#include "engine/scene/Layer.h"
#include "engine/scene/Sprite.h"
#include "tests/Stage.h"

// A stage with the sample world's pictures, and an owner of handlers that writes down what is called.
class WidgetStage : public Stage
{
protected:
    WidgetStage() { Files::get().setAssetsFolder("assets"); }

    struct Owner : Node
    {
        void onClick() { log += "click "; }
        void onOther() { log += "other "; }
        std::string log;
    };
    // What has been called since the last question.
    std::string called() { return std::exchange(owner->log, ""); }

    static ColorLayer* picture(float width, float height, Color3 color = White)
    {
        return ColorLayer::create(color, width, height);
    }
    void wait(float seconds) { steps(int(seconds * 60 + 0.5f)); }

    RefPtr<Owner> owner = created(new Owner);
};
