#pragma once

#include "engine/base/Handler.h"

#include <string>

// What the device answers through the static methods of the engine's Java support class. Without Java: 0,
// false, null or an empty text. Main thread only.
//
// A `const char*` stays valid until the end of the frame.

int getSDCardFreeSpaceJNI();   // in MB, of the storage root
int getDataFreeSpaceJNI();     // in MB, of the device itself; unused
const char* getVersionNameJNI();
void InstallApkJNI(const char* path);

// Whether a package is signed by those who signed the installed one. Reading both takes Java a while, so the
// answer comes in a later frame; false without Java. One question at a time.
void checkSignatureJNI(const char* path, const Handler<bool>& onChecked);

// Handed down by the Java side at the start, and readable from any thread then.
std::string getSdcardPath();   // the storage root with a slash at its end; unused
std::string getApkPath();      // the installed package
void setApkPath(const std::string& path);
std::string getSharedFolder();   // "/sdcard/", where other apps may read: an installer, say
void setSharedFolder(const std::string& folder);

// Answered without Java. The texts are the same on every device; all but the brand are sent to servers.
const char* getDeviceBrand();
const char* getDeviceModel();
const char* getVersionName();
const char* getImei();
int getCodePackType();   // 0: the lite package, 1: the full one

// Further services, which nothing calls yet.
const char* getAppDataPathJNI();      // unused
std::string getUniqueId();            // unused
const char* getImeiJNI();             // unused
const char* getPhoneNumberJNI();      // unused
const char* getDeviceModelJNI();      // unused
const char* getDeviceBrandJNI();      // unused
void VisitURLJNI(const char* url);    // unused
long long getTotalMemoryJNI();        // unused
bool getisWifiOpenJNI();              // unused
void startRecord(const char* path);   // unused
int stopRecord();                     // unused
std::string getFilePath();            // unused
void play(const char* path);          // unused
void stopPlay();                      // unused
