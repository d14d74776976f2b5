namespace Kestrova;

[Templates]
partial class D_Panel_Options
{
    Toggle music = null!, sound = null!, challenges = null!;
    Text language = null!;

    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var it = o.Add<D_Panel_Options>(p => p.Title = "Label_Options");
        o.Screen();
        o.Shade(Look.Void.Alpha(.6f), Look.Void.Alpha(.6f)).Fill();
        var page = o.Page();
        var settings = page.Panel("Label_Game").Left(Look.Margin).Top(136).Width(900);
        it.music = Switch(settings, "music", "Label_Music", it.ToggleMusic);
        it.sound = Switch(settings, "sound", "Label_Sound", it.ToggleSound);
        it.challenges = Switch(settings, "objective", "Label_ShowChallenges", it.ToggleSetting);
        it.language = Row(settings, "language", "Label_Language", it.ToggleLanguage).Text("", Font.Value, Look.Text2).Named("Value");

        var about = page.Panel("Zuvez: Kestrova", Build.Version).Left(972).Top(136).Right(Look.Margin);
        Row(about, "info", "Label_Credits", () => RUDID_PanelManager.GoToState(D_Panel_CreditsPopup.Name));
        Row(about, "lock", "Label_Privacy", () => EulaPopUp_UGUI.Open("Label_Privacy", "Label_PrivacyInfo"));
        Row(about, "exit", "Label_Quit", CanvasMenuMain.AskToQuit);
        if (Build.IsDevelopment)
            Row(about, "repair", "Cheats", () => RUDID_PanelManager.GoToState("CheatPopUp_UGUI"));
    });

    /// Gives the row, for what stands at its end.
    static SceneObject Row(SceneObject panel, string icon, string label, Action act)
    {
        var row = panel.Tile(label);
        row.Clicked = act;
        var parts = row.Owner.Row(20).Left(26).Right(24).Top(0).Bottom(0);
        parts.Icon(icon, 32);
        parts.Text(label, Font.Value).Grow();
        return parts;
    }

    /// The whole row is the switch.
    static Toggle Switch(SceneObject panel, string icon, string label, Action act)
    {
        var toggle = Row(panel, icon, label, act).Toggle("Switch");
        toggle.IsSolid = false;
        return toggle;
    }

    void Refresh()
    {
        (music.IsOn, sound.IsOn) = (!MyAudioSettings.muteMusic, !MyAudioSettings.muteSFX);
        challenges.IsOn = Prefs.GetInt(ForceOIOpen) == 1;
        language.Value = LocalizationPlatform.GetCurrentLanguage();
    }
}
