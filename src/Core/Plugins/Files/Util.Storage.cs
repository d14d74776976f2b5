namespace HVPlugins;

/// <summary>The folders of the plugins and of the player, and the store that all plugins share.</summary>
public static partial class Util
{
    public static string CombinePersistancePath(string fileName) => $"{HVEngineManager.GetHVPluginsDataFolderPath()}/{fileName}";

    /// <summary>The folder that Android shares with its user; the plugins' folder where there is none.</summary>
    public static string GetExternalStoragePath()
    {
        var path = DeviceInfoManager.GetPlatform() is Plateform.Android or Plateform.TIZEN
            ? AndroidNativeManager.GetExternalStoragePath()
            : "";
        return path.Length > 0 ? path : HVEngineManager.GetHVPluginsDataFolderPath();
    }

    /// <summary>Null without the player's permission, or without such a file.</summary>
    public static string? ReadFromExternalStorage_Android(string fileName) =>
        AndroidPermissionUtil.IsPermissionGranted(AndroidPermissionUtil.PERMISSION_WRITE_EXTERNAL_STORAGE)
            ? AndroidNativeManager.CallStatic<string>(AndroidNativeManager.CLASS_UTIL, "readFileFromExternalStorage", fileName)
            : null;

    /// <summary>Writes a file into the folder that the game shares with its user, on every system. Returns its path; null when it couldn't be written.</summary>
    public static string? WriteFileInExternal_Android(string fileName, string data) =>
        AndroidNativeManager.CallStatic<string>(AndroidNativeManager.CLASS_UTIL, "writeFileInExternalStorage", fileName, data);

    public static void putStringInPref(string key, string? value) => HVPlayerPref.SetString(key, value);
    public static void putIntInPref(string key, int value) => HVPlayerPref.SetInt(key, value);
    public static void putFloatInPref(string key, float value) => HVPlayerPref.SetFloat(key, value);

    /// <summary>Deletes the preferences of the plugins, not those of the game.</summary>
    public static void DeleteAllPrefebData() => HVPlayerPref.DeleteAll();
}
