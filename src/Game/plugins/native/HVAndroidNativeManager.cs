namespace HVPlugins;

/// The table of the platform's plugin classes. A desktop has none, so small classes of our own stand in for them.
sealed class HVAndroidNativeManager
{
    readonly Dictionary<string, INativeClass> classes = new()
    {
        [AndroidNativeManager.CLASS_DEVICE_UTILITIES] = new DeviceUtility(),
        [AndroidNativeManager.CLASS_UTIL] = new NativeUtil(),
    };

    public INativeClass Find(string name) =>
        classes.GetValueOrDefault(name) ?? throw new TypeLoadException($"There is no plugin class {name}.");
}
