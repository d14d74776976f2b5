namespace HVPlugins;

/// The folder that the game shares with its player.
public static partial class Util
{
    /// None without the player's permission, or without such a file.
    public static string? ReadFromExternalStorage_Android(string fileName) =>
        AndroidPermissionUtil.IsPermissionGranted(AndroidPermissionUtil.PERMISSION_WRITE_EXTERNAL_STORAGE)
            ? AndroidNativeManager.CallStatic<string>(AndroidNativeManager.CLASS_UTIL, "readFileFromExternalStorage", fileName)
            : null;

    public static bool WriteFileInExternal_Android(string fileName, string data) =>
        AndroidNativeManager.CallStatic<bool>(AndroidNativeManager.CLASS_UTIL, "writeFileInExternalStorage", fileName, data);

    public static string GetExternalStoragePath() => AndroidNativeManager.GetExternalStoragePath();
}
