namespace HVPlugins;

/// <summary>The table of the platform's plugin classes, by their names. A desktop has none, so small classes of our own stand in for them.</summary>
sealed class HVAndroidNativeManager
{
    readonly Dictionary<string, INativeClass> classes = new()
    {
        [AndroidNativeManager.CLASS_DEVICE_UTILITIES] = new DeviceUtility(),
        [AndroidNativeManager.CLASS_UTIL] = new NativeUtil(),
        [AndroidNativeManager.CLASS_ANDROID_DIALOG_UTIL] = new NativeDialogs(),
        [AndroidPermissionUtil.CLASS_PERMISSION_UTIL] = new NativePermissions(),
        [AndroidLocation.CLASS_LOCATION] = new NativeLocation(),
        [HVNativeShortcutIconUtil.CLASS_SHORTCUTS] = new NativeShortcuts(),
        [HVProgressBar.CLASS_PROGRESS_BAR] = new NativeProgressBar(),
        [HVProgressBar_Circle.CLASS_PROGRESS_BAR] = new NativeProgressBar(),
        [NativeBGImageManager.CLASS_BG_IMAGE] = new NativeBackground(),
        [HVPluginsCPPManager.dllImportValue] = new NativeLibrary(),
        [HVPushNotification.CLASS_JAVA_HV_PUSH_NOTIFICATION] = new NativeNotifications(),
        [HVPushNotification.CLASS_JAVA_HV_LOCAL_NOTIFICATION] = new NativeNotifications(),
        [AmazonPushNotificationManager.CLASS_PUSH] = new NativeAmazonPush(),
        [HVFirebaseManager.CLASS_ANALYTICS] = new NativeAnalytics(),
    };

    public INativeClass this[string name]
    {
        get => classes.GetValueOrDefault(name) ?? throw new TypeLoadException($"There is no plugin class {name}.");
        set => classes[name] = value;
    }
}
