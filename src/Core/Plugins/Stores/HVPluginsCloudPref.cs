namespace HVPlugins;

/// <summary>Kept on this device only: there is no server to mirror it on.</summary>
public sealed class HVPluginsCloudPref : PluginsCloudPref
{
    public static void Initialize() => instance = new HVPluginsCloudPref();

    protected override void SyncDataWithCloudPref(IReadOnlyDictionary<string, object?> cloudDataDict) { }
}
