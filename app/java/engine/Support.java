package engine;

import java.io.File;
import java.io.IOException;
import java.io.OutputStream;
import java.security.CodeSigner;
import java.security.cert.Certificate;
import java.util.HashSet;
import java.util.Set;
import java.util.jar.JarEntry;
import java.util.jar.JarFile;

/** The device's services, as a desktop answers them. The native side calls these methods by their names. */
public final class Support {
    private static File storage;
    private static String installed;

    private static native void nativeSetSdcardPath(String path);

    private static native void nativeSetApkPath(String path);

    private static native void nativeSignatureChecked(boolean isSignedAsInstalled);

    /** The native side takes calls on the engine's thread only. The task runs there in the next frame. */
    public static native void runOnEngineThread(Runnable task);

    public static native void log(String line);

    public static void setPaths(String storageRoot, String apk) {
        storage = new File(storageRoot);
        installed = apk;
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

    static void checkSignature(String path) {
        Thread reader = new Thread(() -> {
            boolean isSigned = isSignedAsInstalled(path);
            runOnEngineThread(() -> nativeSignatureChecked(isSigned));
        });
        reader.setDaemon(true);   // the end of the program waits for no package
        reader.start();
    }

    private static boolean isSignedAsInstalled(String path) {
        try {
            Set<Certificate> signers = signersOf(path);
            return !signers.isEmpty() && signers.equals(signersOf(installed));
        } catch (Throwable fault) {   // no package, changed since it was signed, or too large to read
            log(path + ": " + fault);
            return false;
        }
    }

    /** Those who have signed everything in the package; none when anything in it is not signed. */
    private static Set<Certificate> signersOf(String path) throws IOException {
        Set<Certificate> common = null;
        try (JarFile jar = new JarFile(path, true)) {
            for (JarEntry entry : (Iterable<JarEntry>) jar.stream()::iterator) {
                if (entry.isDirectory() || entry.getName().startsWith("META-INF/")) continue;
                jar.getInputStream(entry).transferTo(OutputStream.nullOutputStream());   // verifies it
                Set<Certificate> signers = new HashSet<>();
                if (entry.getCodeSigners() != null)
                    for (CodeSigner signer : entry.getCodeSigners())
                        signers.add(signer.getSignerCertPath().getCertificates().get(0));
                if (common == null) common = signers;
                common.retainAll(signers);
            }
        }
        return common == null ? Set.of() : common;
    }

    static void InstallApk(String path) {
        log("Ready to install: " + path);
    }
}
