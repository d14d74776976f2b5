namespace Kestrova;

/// Which game this is, for screens that say so.
public static class GameVersion
{
    public static string currentVersion => PluginKeyMaster.Instance.CurrentGameVersion;
}
