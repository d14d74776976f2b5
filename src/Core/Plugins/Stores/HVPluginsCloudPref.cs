namespace HVPlugins;

/// <summary>Keeps the player's preferences on this device only: there is no server to mirror them on.</summary>
public sealed class HVPluginsCloudPref : PluginsCloudPref
{
    public static void Initialize() => instance = new HVPluginsCloudPref();

    protected override void SyncDataWithCloudPref(IReadOnlyDictionary<string, object?> cloudDataDict) { }
}
