#pragma once

using LOGIN_CALLBACK = bool (*)(const char* token);
using LOGOUT_CALLBACK = bool (*)(void* tag);

// The publisher's platform SDK, which the Java activity hosts: account, user centre and payment. The SDK
// reports back through the activity's native methods, on the engine's thread.
class GamePlatform
{
public:
    static const char* GetGamePlatformSign();

    // The login handler gets the token as a text that is valid during the call only, the logout handler what
    // the last GamePlatformLogout gave, once.
    static void ShowGamePlatformLogin(LOGIN_CALLBACK login, LOGOUT_CALLBACK logout);
    static void GamePlatformLogout(void* tag);
    static void ShowGamePlatformCenter();   // unused
    static void EntryGame();
    static void OutGame();
    static void ShowGamePlatformBuy(int item, double amount, int area);

    // The SDK's reports; false without a handler.
    static bool GamePlatformLoginCallBack(const char* token);
    static bool GamePlatformLogoutCallBack(void* tag);
};
