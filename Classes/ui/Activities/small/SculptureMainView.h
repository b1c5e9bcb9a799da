#pragma once

#include "engine/scene/Node.h"

class CNPCInteraction;
struct SculptureModelData;

// In the talk with the statue's keeper: whom the statue shows, and a button that worships him, or takes the
// reward if he is the player himself. Its place is that of the talk's service button.
class SculptureMainView : public Node
{
public:
    static SculptureMainView* create(CNPCInteraction* talk);
    bool init(CNPCInteraction* talk);

private:
    void showFounder(const SculptureModelData& statue);
    void showPlayer(const SculptureModelData& statue);
    void offer(Node* hint, int words, Color3 color, Handler<> click);
    void OpenSculpture();

    CNPCInteraction* m_talk = nullptr;   // its parent
};
