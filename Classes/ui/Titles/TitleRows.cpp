/*
 * Turns titles and their effects into the strings that windows show.
 */
#include "ui/Titles/TitleRows.h"

#include "common/Texts.h"
#include "common/text/utf8_utils.h"

std::vector<TableViewEffectData> effectRows(const std::vector<DesignationEffect>& effects)
{
    std::vector<TableViewEffectData> rows;
    for (const DesignationEffect& effect : effects)
        rows.push_back({effect.text, std::to_string(effect.value) + (effect.isPercent ? "% " : "")});
    return rows;
}

std::string shortened(const std::string& name, int characters)
{
    std::size_t end = 0;
    // Counts characters, not bytes, and max() keeps the loop moving. "abcdef" cut at 4 gives
    // "abcd...".
    for (; end < name.size() && characters > 0; --characters)
        end += std::max(1, utf8_utils::utf8_length(name[end]));
    return end < name.size() ? name.substr(0, end) + "..." : name;
}

std::string timeLeftText(const DesignationData& title, const TimeTexts& texts)
{
    if (title.times == DesignationData::Unlimited) return text(texts.forEver);
    const int left = std::max(0, title.getSecondsLeft());
    // Shows the two largest units: 90061 seconds give 1 day and 1 hour, 3600 give 1 hour and 0
    // minutes, 59 stay seconds.
    const int days = left / 86400, hours = left % 86400 / 3600, minutes = left % 3600 / 60;
    if (days > 0) return formatText(texts.daysAndHours, days, hours);
    return hours || minutes ? formatText(texts.hoursAndMinutes, hours, minutes)
                            : formatText(texts.seconds, left);
}
