namespace HVPlugins;

/// <summary>The location service of whatever platform the game runs on, not only of Android.</summary>
public static class AndroidLocation
{
    public const string CLASS_LOCATION = "com.halverngames.plugins.location.HVFuseLocationService";

    public static bool IsLocationServiceEnabled() =>
        AndroidNativeManager.CallStatic<bool>(CLASS_LOCATION, "isLocationServiceEnabled");

    public static bool IsLocationPermissionGranted() =>
        AndroidNativeManager.CallStatic<bool>(CLASS_LOCATION, "isLocationPermissionGranted");

    /// <summary>An HVLocation as JSON.</summary>
    public static string? GetUserLastKnownLocation() =>
        AndroidNativeManager.CallStatic<string>(CLASS_LOCATION, "getLastKnownLocation");

    /// <summary>
    /// Asks the player to switch the service on. The answer comes as a message to <see cref="HVLocationManager"/>, or when the player returns
    /// from the device's settings.
    /// </summary>
    public static void AskForLocationService() => AndroidNativeManager.CallStatic(CLASS_LOCATION, "askForLocationService");

    public static void RequestLocationPermissionForAndroid(string educationalMsg, string appSettingDialogMsg, Action callback) =>
        AndroidPermissionUtil.RequestSelectiveAndroidPermission(educationalMsg, appSettingDialogMsg,
            AndroidPermissionUtil.PERMISSION_FINE_LOCATION, _ =>
            {
                var isGranted = AndroidPermissionUtil.IsPermissionGranted(AndroidPermissionUtil.PERMISSION_FINE_LOCATION);
                HVPluginsLogs.Log($"HVLocationManager.AskForLocationPermission()->>Is location permission granted{isGranted}");
                if (isGranted)
                    AndroidNativeManager.CallStatic(CLASS_LOCATION, "startLocationUpdates");

                callback();
            });
}
