namespace Kestrova;

/// The settings, and what belongs nowhere else.
public sealed partial class D_Panel_Options : Q_Panel
{
    public const string Name = "OptionsPopUp_UGUI";

    /// 1 keeps the challenges of a mission in sight while it is flown.
    public const string ForceOIOpen = "ForceOIOpen";

    protected override void OnEnabled() => Refresh();

    void ToggleMusic()
    {
        if (MyAudioSettings.ToggleMusic())
            AudioManagerScript.StopMusic();
        else
            AudioManagerScript.PlayMusic(MusicTypes.MainMenu);
        Refresh();
    }

    void ToggleSound()
    {
        if (MyAudioSettings.ToggleSound())
            AudioManagerScript.StopAllSfx();
        Refresh();
    }

    void ToggleSetting()
    {
        Prefs.Set(ForceOIOpen, Prefs.GetInt(ForceOIOpen) == 1 ? 0 : 1);
        Refresh();
    }

    void ToggleLanguage()
    {
        LocalizationPlatform.NextLanguage();
        Refresh();
    }
}
