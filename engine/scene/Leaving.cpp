#include "engine/scene/Leaving.h"

#include "engine/scene/Node.h"

#include <map>

namespace
{
struct Watch
{
    // Null once the node is gone. If it never entered the scene, its entry may still be here, and another
    // node may have its address.
    WeakPtr<Node> node;
    Handler<> call;
};

std::multimap<const Node*, Watch>& watches()
{
    static auto& all = *new std::multimap<const Node*, Watch>;
    return all;
}
}

void whenLeaving(Node* node, Handler<> call)
{
    std::erase_if(watches(), [](const auto& entry) { return !entry.second.node; });
    watches().emplace(node, Watch{node, std::move(call)});
}

void announceLeaving(const Node* node)
{
    while (auto entry = watches().extract(node))
        if (entry.mapped().node) entry.mapped().call();
}
