/*
 * Looks a code up in a table of refusals; the first matching row wins.
 */
#include "ui/widgets/notices/RefusalText.h"

#include "common/Texts.h"

std::optional<std::string> findRefusal(std::span<const RefusalText> table, int code)
{
    const auto found = std::ranges::find(table, code, &RefusalText::reason);
    return found == table.end() ? std::nullopt : std::optional(text(found->text));
}
