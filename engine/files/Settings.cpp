/*
 * Keeps the settings as one JSON object in memory, loaded when `get` is first called. The getters
 * and `set` touch that object alone, under the mutex, and changes reach the disk only through
 * `flush`. The storage root must be set before the first `get`, which fixes the path for good.
 */
#include "engine/files/Settings.h"

#include "engine/base/Log.h"
#include "engine/files/Files.h"

#include <json/reader.h>

Settings& Settings::get()
{
    static auto& settings = *new Settings(Files::get().getSystemWritablePath() + "settings.json");
    return settings;
}

Settings::Settings(const std::string& path) : m_path(path)
{
    const std::string text = Files::get().getText(path);
    if (text.empty()) return;
    Json::Value values;
    std::string fault;
    bool sound = false;
    try
    {
        std::unique_ptr<Json::CharReader> reader(Json::CharReaderBuilder().newCharReader());
        sound = reader->parse(text.data(), text.data() + text.size(), &values, &fault) && values.isObject();
    } catch (const Json::Exception&)   // nested too deeply
    {}
    // Parsing goes into a local value first, so a damaged text leaves nothing half read in
    // m_values.
    if (sound)
        m_values = values;
    else
        logLine("%s is damaged, the settings start anew", path.c_str());
}

bool Settings::getBool(const std::string& key, bool fallback)
{
    std::lock_guard lock(m_mutex);
    // A stored value of another type counts as absent and gives the fallback.
    const Json::Value value = m_values.get(key, fallback);
    return value.isBool() ? value.asBool() : fallback;
}

std::string Settings::getText(const std::string& key, const std::string& fallback)
{
    std::lock_guard lock(m_mutex);
    const Json::Value value = m_values.get(key, fallback);
    return value.isString() ? value.asString() : fallback;
}

void Settings::set(const std::string& key, const Json::Value& value)
{
    std::lock_guard lock(m_mutex);
    Json::Value& stored = m_values[key];
    // Compared before it is overwritten; the |= keeps an earlier change that still waits for
    // `flush`.
    m_changed |= stored != value;
    stored = value;
}

void Settings::flush()
{
    std::lock_guard lock(m_mutex);
    if (!m_changed) return;
    // After a failed write the flag stays set, so the next `flush` tries again.
    m_changed = !Files::get().replace(m_path, m_values.toStyledString());
    if (m_changed) logLine("%s can't be written: %s", m_path.c_str(), std::strerror(errno));
}
