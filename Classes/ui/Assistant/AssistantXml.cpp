#include "ui/Assistant/AssistantXml.h"

#include "common/Texts.h"
#include "common/text/ToInt.h"
#include "game/guide/Features.h"
#include "game/tables/CParseData.h"
#include "ui/Assistant/AssistantTexts.h"

namespace
{
// None while the activity is open. It is closed in the very minute of an opening.
std::optional<std::string> nextOpening(const TaskData& task, int now)
{
    constexpr int Day = 24 * 60;
    std::string today, tomorrow;
    for (std::string_view rest = task.activities;;)
    {
        const std::string_view hour = GetNumBuff(rest), minute = GetNumBuff(rest);
        if (minute.empty()) return today.empty() ? tomorrow : today;
        const int64_t start = ToInt(hour) * int64_t(60) + ToInt(minute), end = start + task.apart;
        if ((start < now && now < end) || now + Day < end) return {};   // the latter since yesterday
        std::string& opening = now < start ? today : tomorrow;
        if (opening.empty()) opening = formatText(AssistantText::OpensAt, hour);
    }
}
}

AssistantXml::AssistantXml(const char* path)
{
    const CParseData file(path, "HelperReward");
    for (const xmlNode* row : rowsOf(file.root, "Actives", "Active"))
    {
        ActivesData& tier = m_tiers.emplace_back();
        std::string goods;
        readAttributes(row, "level, price, goods", tier.level, tier.price, goods);
        tier.rewards = GetRewardInfo(goods);
    }
    for (const xmlNode* row : rowsOf(file.root, "HelperButton", "Button"))
    {
        int id = 0;
        std::string name;
        readAttributes(row, FIELDS(id, name));
        m_captions.try_emplace(id, name);
    }
    for (const xmlNode* section : childrenOf(file.root, "ActivityInterface")) readTasks(section);
    for (const xmlNode* row : rowsOf(file.root, "maximum", "maximum"))
        readAttributes(row, "reward", m_mostVitality);
}

// Rows without any attribute don't count.
void AssistantXml::readTasks(const xmlNode* section)
{
    int feature = 0;   // a row that names none has that of the one before
    for (const xmlNode* row : childrenOf(section, "Activity"))
    {
        TaskData task;
        readAttributes(
            row, "name, id, button, reward, num, activities, apart, openfun", task.name, task.id, task.button,
            task.reward, task.num, task.activities, task.apart, feature);
        if (row->properties && isFeatureOpen(feature)) m_tasks.push_back(task);
    }
}

void AssistantXml::SetTaskStatue(int id, int times)
{
    const auto task = std::ranges::find(m_tasks, id, &TaskData::id);
    if (task != m_tasks.end()) task->done = std::min(times, task->num);
}

std::vector<TaskData> AssistantXml::getTasks(bool finished) const
{
    std::vector<TaskData> tasks = m_tasks;
    std::erase_if(tasks, [=](const TaskData& task) { return task.isFinished() != finished; });
    return tasks;
}

std::string AssistantXml::GetTipsData(const TaskData& task, int minuteOfDay) const
{
    if (task.apart != 0)
        if (const std::optional<std::string> opening = nextOpening(task, minuteOfDay)) return *opening;
    const auto caption = m_captions.find(task.button);
    return caption == m_captions.end() ? "" : caption->second;
}

const ActivesData& AssistantXml::getTier(int level) const
{
    static const ActivesData none;
    const auto tier = std::ranges::find(m_tiers, level, &ActivesData::level);
    return tier == m_tiers.end() ? none : *tier;
}
