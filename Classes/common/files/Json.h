#pragma once

#include <json/value.h>

#include <optional>
#include <string>

// Reads JSON from outside: the member of an object, or without a key the value itself. What is absent, null
// or of a type that jsoncpp can't convert reads as nothing, and nothing is ever thrown.
//
//     int port = jsonInt(reply, "port").value_or(0);
//     for (const Json::Value& server : jsonArray(reply, "allServer")) add(jsonInt(server, "id"));

std::optional<int> jsonInt(const Json::Value& value, const char* key = nullptr);
std::optional<double> jsonNumber(const Json::Value& value, const char* key = nullptr);
std::optional<bool> jsonBool(const Json::Value& value, const char* key = nullptr);
std::optional<std::string> jsonText(const Json::Value& value, const char* key = nullptr);

// These two give a null value for nothing, which can be read on and walked over like any other.
const Json::Value& jsonArray(const Json::Value& value, const char* key = nullptr);
const Json::Value& jsonObject(const Json::Value& value, const char* key = nullptr);

Json::Value parseJson(const std::string& text);   // null when the text is damaged
