namespace HVPlugins;

/// <summary>Calls the platform's own plugin classes, by the names of class and method. Works on every platform, not only on Android.</summary>
public static class AndroidNativeManager
{
    public const string CLASS_DEVICE_UTILITIES = "com.halverngames.plugins.DeviceUtility";
    public const string CLASS_UTIL = "com.halverngames.plugins.Util";
    public const string CLASS_ANDROID_DIALOG_UTIL = "com.halverngames.plugins.AndroidDialogUtil";
    public const string METHOD_ANDROID_LOG = "printLog";

    static readonly PerGame<HVAndroidNativeManager> classes = new();

    /// <summary>Replaces the class that has this name.</summary>
    public static void SetInstance(string className, INativeClass instance) => classes.Value[className] = instance;

    /// <summary>A failure is logged, and not thrown.</summary>
    public static void CallStatic(string className, string method, params object?[] arguments) =>
        CallStatic<object>(className, method, arguments);

    /// <summary>A failure is logged, and returns null, false or 0.</summary>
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

    /// <summary>Where the game keeps its files.</summary>
    public static string GetAppDataDir() => CallStatic<string>(CLASS_UTIL, "getAppDataDir") ?? "";

    /// <summary>Where the player puts files for the game.</summary>
    public static string GetExternalStoragePath() => CallStatic<string>(CLASS_UTIL, "getExternalStoragePath") ?? "";

    /// <summary>Whether the device is in kiosk mode, in which the player can't leave the game.</summary>
    public static bool IsAppInPinnedMode() => CallStatic<bool>(CLASS_UTIL, "isAppInPinnedMode");
}
