namespace HVPlugins;

/// What the player lets the game do with the device. Requests answer at once: a desktop grants everything unasked.
public static class AndroidPermissionUtil
{
    public const string CLASS_PERMISSION_UTIL = "com.halverngames.plugins.PermissionUtil",
        PERMISSION_WRITE_EXTERNAL_STORAGE = "android.permission.WRITE_EXTERNAL_STORAGE",
        PERMISSION_CAMERA = "android.permission.CAMERA",
        PERMISSION_RECORD_AUDIO = "android.permission.RECORD_AUDIO",
        PERMISSION_COARSE_LOCATION = "android.permission.ACCESS_COARSE_LOCATION",
        PERMISSION_FINE_LOCATION = "android.permission.ACCESS_FINE_LOCATION";

    public static bool IsPermissionGranted(string permission) =>
        AndroidNativeManager.CallStatic<bool>(CLASS_PERMISSION_UTIL, "isPermissionGranted", permission);

    public static bool IsAllRequiredPermissionsGranted() =>
        AndroidNativeManager.CallStatic<bool>(CLASS_PERMISSION_UTIL, "isAllRequiredPermissionsGranted");

    public static bool IsAllPermissionsGranted(IEnumerable<string> permissions) => permissions.All(IsPermissionGranted);
    public static bool IsAnyPermissionsGranted(IEnumerable<string> permissions) => permissions.Any(IsPermissionGranted);

    /// The callback hears whether the game may start.
    public static void AskAndroidPermissionsOnStart(Action<bool> callback) =>
        callback(IsAllRequiredPermissionsGranted());

    public static void RequestSelectiveAndroidPermission(string permission, Action<bool> callback) =>
        callback(IsPermissionGranted(permission));
}
