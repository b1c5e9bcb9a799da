package vn.vqj.zt;

import engine.Support;

/** The activity with the publisher's platform behind it, which lets everybody in here. */
public final class GameActivity {
    private static final StringBuilder notes = new StringBuilder();

    private static native boolean nativeGamePlatformLoginCallBack(String token);

    private static native boolean nativeGamePlatformLogoutCallBack();

    private static native String nativeGamePlatformLoginGetAppID();

    private static native String nativeGamePlatformLoginGetAppKey();

    private static native int nativeGamePlatformGetareaId();

    private static native int nativeGamePlatformGetroleId();

    private static native String nativeGamePlatformGetptCode();

    static void start(String library, String storageRoot, String apk) {
        System.load(library);
        Support.setPaths(storageRoot, apk);
    }

    static void ShowPlatformLogin() {
        String token = nativeGamePlatformGetptCode() + "-" + System.getProperty("user.name");
        Support.runOnEngineThread(() -> nativeGamePlatformLoginCallBack(token));
    }

    static void ShowPlatformLogout() {
        Support.runOnEngineThread(() -> nativeGamePlatformLogoutCallBack());
    }

    static void ShowPlatformCenter() {
        note("user centre");
    }

    static void EntryGame() {
        note("entered as role " + nativeGamePlatformGetroleId() + " in area " + nativeGamePlatformGetareaId());
    }

    static void OutGame() {
        note("left the game");
    }

    static void PlatformPay(int item, double amount, int area) {
        note("payment of " + amount + " for item " + item + " in area " + area);
    }

    /** What was noted since the last call, a line each. */
    static synchronized String takeNotes() {
        String taken = notes.toString();
        notes.setLength(0);
        return taken;
    }

    private static synchronized void note(String what) {
        notes.append(what).append('\n');
        Support.log("Platform: " + what);
    }
}
