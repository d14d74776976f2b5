namespace HVPlugins;

/// Kept on this device only: there is no server to mirror it on.
public sealed class HVPluginsCloudPref : PluginsCloudPref
{
    public static void Initialize() => instance = new HVPluginsCloudPref();

    protected override void SyncDataWithCloudPref(IReadOnlyDictionary<string, object?> cloudDataDict) { }
}
