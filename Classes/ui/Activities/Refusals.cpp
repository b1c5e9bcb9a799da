/*
 * Finds the text for an error in a window's table, and gives nothing for an error that has no row.
 */
#include "ui/Activities/Refusals.h"

#include "common/Texts.h"
#include "net/common/ReadNetData.h"

std::optional<std::string> findRefusal(std::span<const RefusalText> table, int error)
{
    const auto found = std::ranges::find(table, error, &RefusalText::error);
    return found == table.end() ? std::nullopt : std::optional(text(found->text));
}

int errorOf(const CReadNetData& packet)
{
    return packet.getErrCode();
}
