namespace HVPlugins;

/// The way to the platform's own plugin classes, by the names of class and method.
public static class AndroidNativeManager
{
    public const string CLASS_DEVICE_UTILITIES = "com.halverngames.plugins.DeviceUtility",
        CLASS_UTIL = "com.halverngames.plugins.Util",
        CLASS_ANDROID_DIALOG_UTIL = "com.halverngames.plugins.AndroidDialogUtil",
        METHOD_ANDROID_LOG = "printLog";

    static readonly PerGame<HVAndroidNativeManager> classes = new();

    /// Replaces the class that has this name.
    public static void SetInstance(string className, INativeClass instance) => classes.Value[className] = instance;

    /// A failure is logged, and not thrown.
    public static void CallStatic(string className, string method, params object?[] arguments) =>
        CallStatic<object>(className, method, arguments);

    /// A failure is logged, and returns null, false or 0.
    public static T? CallStatic<T>(string className, string method, params object?[] arguments)
    {
        try
        {
            return (T?)classes.Value[className].Call(method, arguments);
        }
        catch (Exception error)
        {
            Game.Current.Log.Error($"{className}.{method}: {error.Message}");
            return default;
        }
    }

    public static void NativeLog(string message) =>
        CallStatic(CLASS_UTIL, METHOD_ANDROID_LOG, "HVPlugins_Native->>", message);

    public static void SetNativeLogs(bool value) => CallStatic(CLASS_UTIL, "setDebugFlag", value);

    /// Where the game keeps its files.
    public static string GetAppDataDir() => CallStatic<string>(CLASS_UTIL, "getAppDataDir") ?? "";

    /// Where the player puts files for the game.
    public static string GetExternalStoragePath() => CallStatic<string>(CLASS_UTIL, "getExternalStoragePath") ?? "";

    /// Whether the player can't leave the game by themselves, as on a device in a shop.
    public static bool IsAppInPinnedMode() => CallStatic<bool>(CLASS_UTIL, "isAppInPinnedMode");
}
