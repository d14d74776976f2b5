namespace Kestrova;

/// The player's two mute switches. Effects include ambience.
public static class MyAudioSettings
{
    public static bool muteMusic => Prefs.GetInt("MuteMusic") == 1;
    public static bool muteSFX => Prefs.GetInt("MuteSFX") == 1;

    public static bool ToggleMusic() => Toggle("MuteMusic");
    public static bool ToggleSound() => Toggle("MuteSFX");

    static bool Toggle(string key)
    {
        var muted = Prefs.GetInt(key) != 1;
        Prefs.Set(key, muted ? 1 : 0);
        return muted;
    }
}
