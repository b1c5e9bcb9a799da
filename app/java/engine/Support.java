package engine;

import java.io.File;

/** The device's services, as a desktop answers them. The native side calls these methods by their names. */
public final class Support {
    private static File storage;

    private static native void nativeSetSdcardPath(String path);

    private static native void nativeSetApkPath(String path);

    /** The native side takes calls on the engine's thread only. The task runs there in the next frame. */
    public static native void runOnEngineThread(Runnable task);

    public static void setPaths(String storageRoot, String apk) {
        storage = new File(storageRoot);
        nativeSetSdcardPath(storageRoot);
        nativeSetApkPath(apk);
    }

    static long getSDCardFreeSpace() {
        return storage.getUsableSpace() >> 20;
    }

    static long getDataFreeSpace() {
        return new File(System.getProperty("java.io.tmpdir")).getUsableSpace() >> 20;
    }

    static String getVersionName() {
        return "1.0.0";
    }

    static void InstallApk(String path) {
        System.err.println("Ready to install: " + path);
    }
}
