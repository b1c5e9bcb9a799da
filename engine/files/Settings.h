#pragma once

#include <json/value.h>

#include <mutex>

// Values that outlast the program, by key. From any thread.
class Settings
{
public:
    static Settings& get();   // those in the writable path
    explicit Settings(const std::string& path);

    bool getBool(const std::string& key, bool fallback = false);
    std::string getText(const std::string& key, const std::string& fallback = "");
    void setBool(const std::string& key, bool value) { set(key, value); }
    void setText(const std::string& key, const std::string& value) { set(key, value); }

    // Writes what has changed. When the disk is full, the old file stays as it was and the next call tries
    // again.
    void flush();

private:
    void set(const std::string& key, const Json::Value& value);

    std::mutex m_mutex;
    const std::string m_path;
    Json::Value m_values{Json::objectValue};
    bool m_changed = false;
};
