namespace Kestrova;

/// <summary>The game's version, for screens that show it.</summary>
public static class GameVersion
{
    public static string currentVersion => PluginKeyMaster.Instance.CurrentGameVersion;
}
