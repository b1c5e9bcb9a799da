/*
 * Offers two actions for the named player: befriending him and viewing his equipment.
 */
#include "ui/TrialLand/TrialslandView.h"

#include "ui/Chat/ChatTexts.h"
#include "ui/Friends/PlayerActions.h"

TrialslandView* TrialslandView::create(const std::string& name)
{
    return created(new TrialslandView, name);
}

bool TrialslandView::init(const std::string& name)
{
    // The handlers run after init has returned, so each holds its own copy of the name.
    const ChatOption befriend{
        ChatIcons::Befriend, ChatText::Befriend, {this, [name] { PlayerActions::befriend(name); }}};
    const ChatOption view{
        ChatIcons::View, ChatText::View, {this, [name] { PlayerActions::viewEquipment(name); }}};
    return OptionStrip::init(createOptionsBackground(), {withIcons(befriend), withIcons(view)}, true);
}
