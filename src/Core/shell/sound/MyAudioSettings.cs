namespace Kestrova;

/// <summary>The player's two mute switches. Effects include ambience.</summary>
public static class MyAudioSettings
{
    const string Music = "MuteMusic";
    const string Effects = "MuteSFX";

    /// <summary>The preferences that hold the switches.</summary>
    public static readonly string[] Choices = [Music, Effects];

    public static bool muteMusic => Prefs.GetInt(Music) == 1;
    public static bool muteSFX => Prefs.GetInt(Effects) == 1;

    public static bool ToggleMusic() => Toggle(Music);
    public static bool ToggleSound() => Toggle(Effects);

    static bool Toggle(string key)
    {
        var muted = Prefs.GetInt(key) != 1;
        Prefs.Set(key, muted ? 1 : 0);
        return muted;
    }
}
