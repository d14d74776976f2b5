namespace Kestrova;

/// The game's version, for screens that show it.
public static class GameVersion
{
    public static string currentVersion => PluginKeyMaster.Instance.CurrentGameVersion;
}
