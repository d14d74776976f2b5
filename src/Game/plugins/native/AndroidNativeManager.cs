namespace HVPlugins;

/// The way to the platform's own plugin classes, by the names of class and method.
public static class AndroidNativeManager
{
    public const string CLASS_DEVICE_UTILITIES = "com.halverngames.plugins.DeviceUtility",
        CLASS_UTIL = "com.halverngames.plugins.Util";

    static readonly PerGame<HVAndroidNativeManager> classes = new();

    /// A failure is logged and ends here.
    public static void CallStatic(string className, string method, params object?[] arguments) =>
        CallStatic<object>(className, method, arguments);

    /// A failure is logged and answers null, false or 0.
    public static T? CallStatic<T>(string className, string method, params object?[] arguments)
    {
        try
        {
            return (T?)Call(className, method, arguments);
        }
        catch (Exception error)
        {
            Game.Current.Log.Error($"{className}.{method}: {error.Message}");
            return default;
        }
    }

    /// A failure reaches the caller.
    public static object? Call(string className, string method, params object?[] arguments) =>
        classes.Value.Find(className).Call(method, arguments);

    /// Where the game may keep its files.
    public static string GetAppDataDir() => CallStatic<string>(CLASS_UTIL, "getAppDataDir") ?? "";
    public static string GetExternalStoragePath() => CallStatic<string>(CLASS_UTIL, "getExternalStoragePath") ?? "";
}
