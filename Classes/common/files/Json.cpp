/*
 * Parses JSON text and reads typed values out of the tree. The readers all go through find, which
 * answers a wrong shape or type with a shared null value. For single values read turns that null
 * into an empty optional, while the array and object readers pass it on.
 */
#include "common/files/Json.h"

#include <json/reader.h>

namespace
{
// The result points into the caller's tree or at the static null, so the tree must outlive it.
const Json::Value& find(const Json::Value& value, const char* key, Json::ValueType type)
{
    const Json::Value& none = Json::Value::nullSingleton();
    // jsoncpp throws when a number, text or array is asked for a named member, hence the test.
    const Json::Value& found = !key ? value : value.isObject() ? value[key] : none;
    return found.isConvertibleTo(type) ? found : none;
}

template <class T>
std::optional<T> read(const Json::Value& value, const char* key, Json::ValueType type)
{
    const Json::Value& found = find(value, key, type);
    // Null converts to 0 for an int, so without this test an absent member would read as 0.
    if (found.isNull()) return {};
    return found.as<T>();
}
}

std::optional<int> jsonInt(const Json::Value& value, const char* key)
{
    return read<int>(value, key, Json::intValue);
}

std::optional<double> jsonNumber(const Json::Value& value, const char* key)
{
    return read<double>(value, key, Json::realValue);
}

std::optional<bool> jsonBool(const Json::Value& value, const char* key)
{
    return read<bool>(value, key, Json::booleanValue);
}

std::optional<std::string> jsonText(const Json::Value& value, const char* key)
{
    return read<std::string>(value, key, Json::stringValue);
}

const Json::Value& jsonArray(const Json::Value& value, const char* key)
{
    return find(value, key, Json::arrayValue);
}

const Json::Value& jsonObject(const Json::Value& value, const char* key)
{
    return find(value, key, Json::objectValue);
}

Json::Value parseJson(const std::string& text)
{
    // One for each thread, as parsing changes the reader's state.
    thread_local const std::unique_ptr<Json::CharReader> reader = [] {
        Json::CharReaderBuilder builder;
        builder["collectComments"] = false;
        return std::unique_ptr<Json::CharReader>(builder.newCharReader());
    }();
    Json::Value value;
    try
    {
        if (reader->parse(text.data(), text.data() + text.size(), &value, nullptr)) return value;
    } catch (const Json::Exception&)   // nested too deeply
    {}
    return {};
}
