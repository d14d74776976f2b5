namespace Kestrova;

/// <summary>The player's two mute switches. Effects include ambience.</summary>
public static class MyAudioSettings
{
    const string MuteMusicKey = "MuteMusic";
    const string MuteEffectsKey = "MuteSFX";

    /// <summary>The preferences that hold the switches.</summary>
    public static readonly string[] PreferenceKeys = [MuteMusicKey, MuteEffectsKey];

    public static bool muteMusic => Prefs.GetInt(MuteMusicKey) == 1;
    public static bool muteSFX => Prefs.GetInt(MuteEffectsKey) == 1;

    /// <summary>Returns whether the music is muted now.</summary>
    public static bool ToggleMusic() => Toggle(MuteMusicKey);

    /// <summary>Returns whether the effects are muted now.</summary>
    public static bool ToggleSound() => Toggle(MuteEffectsKey);

    static bool Toggle(string key)
    {
        var isMuted = Prefs.GetInt(key) != 1;
        Prefs.Set(key, isMuted ? 1 : 0);
        return isMuted;
    }
}
