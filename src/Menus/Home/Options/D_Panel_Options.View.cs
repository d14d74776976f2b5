namespace Kestrova;

[InitializedAtStart]
partial class D_Panel_Options
{
    Button signInAgain = null!;
    Text account = null!;
    Toggle music = null!;
    Toggle sound = null!;
    Toggle challenges = null!;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var screen = o.Add<D_Panel_Options>(p => p.Title = "Label_Options");
        o.Screen();
        o.Gradient(Look.NearBlack.Alpha(0.84f), Look.NearBlack.Alpha(0.94f)).Fill();
        var page = o.Box().Top(Look.HeaderHeight).Bottom(0).Width(1496).List(Look.Gap).Left(16).Pad(0, 16);
        var columns = page.Row(Look.Gap, Align.Stretch).Even();
        var first = columns.Column(Look.Gap);

        var settings = first.Panel("Label_Game");
        screen.music = AddSwitch(settings, "music", "Label_Music", screen.ToggleMusic);
        screen.sound = AddSwitch(settings, "sound", "Label_Sound", screen.ToggleSound);
        screen.challenges = AddSwitch(settings, "objective", "Label_ShowChallenges", screen.ToggleSetting);

        var about = first.Panel("Zuvez: Kestrova", Build.Version).Grow();
        AddLink(about, "info", "Label_Credits", () => RUDID_PanelManager.GoToState(D_Panel_CreditsPopup.Name));
        AddLink(about, "lock", "Label_Privacy", OpenPrivacyPolicyURL);
        if (RateMyAppManager.HasPage)
            AddLink(about, "star", "Label_RateThisAppRateButton", () => RateMyAppManager.PromptForRating());

        if (Build.IsDevelopment)
            AddLink(about, "repair", "Cheats", () => RUDID_PanelManager.GoToState("CheatPopUp_UGUI"));

        AddRow(about, "warning", "Label_ClearPrefs", () => RUDID_PanelManager.CallFunction(PanelFunctions.ClearPrefs));   // asks, then deletes the player's progress
        AddRow(about, "exit", "Label_Quit", CanvasMenuMain.AskToQuit);

        var second = columns.Column(Look.Gap);
        BuildLanguages(second.Panel("Label_Language").Grow());
        var online = second.Panel();
        if (PersistentDataManager.m_PromotionEvent is { } news && news.IsValidVersionWhatsNew())
            AddLink(online, "gift", "Label_WhatsNew", news.ShowWhatsNews);

        if (MoreGameController.Instance.Shown.Count > 0)
            AddLink(online, "shop", "Label_MoreGames", () => RUDID_PanelManager.GoToState(MoreGameScreen.Name));

        var account = AddRow(online, "online", "Label_Cloud_Save", OpenAccount);
        screen.account = account.Text("", colour: Look.SecondaryText);
        account.Icon("arrow-right");

        // Comes and goes while the page is open, so it stands below all rows that it would move.
        screen.signInAgain = page.Button("SESSION_EXPIRED_TITLE", "online", ButtonKind.Main).Height(48);
        screen.signInAgain.Clicked = AccountPopup.SignInAgain;
    });

    /// <summary>Lists the languages, each under its own name, so that players find theirs again.</summary>
    static void BuildLanguages(SceneObject panel)
    {
        var grid = panel.Grid(328, 76, columns: 2);
        grid.Add<RadioGroup>(c => c.Changed = LocalizationPlatform.SelectLanguage);
        foreach (var language in StaticDataFinder.GetAllLocalisationBibles())
        {
            var row = grid.EmptyButton(language.pk);
            row.Owner.Text(language.displayName, Font.Emphasis).Left(26);
            row.IsChosen = language.displayName == LocalizationPlatform.GetCurrentLanguage();
        }
    }

    /// <summary>Adds a row and returns it, so that the caller can add something at its end.</summary>
    static SceneObject AddRow(SceneObject panel, string icon, string label, Action act)
    {
        var row = panel.EmptyButton(label);
        row.Clicked = act;
        var parts = row.Owner.Row(20).Left(26).Right(24).Top(0).Bottom(0);
        parts.Icon(icon, 32);
        parts.Text(label, Font.Emphasis).Grow();
        return parts;
    }

    static void AddLink(SceneObject panel, string icon, string label, Action open) => AddRow(panel, icon, label, open).Icon("arrow-right");

    /// <summary>Adds a row with a switch. A click anywhere on the row toggles the switch.</summary>
    static Toggle AddSwitch(SceneObject panel, string icon, string label, Action act)
    {
        var toggle = AddRow(panel, icon, label, act).Toggle("Switch");
        toggle.CatchesPointer = false;
        return toggle;
    }

    void Refresh()
    {
        music.IsOn = !MyAudioSettings.muteMusic;
        sound.IsOn = !MyAudioSettings.muteSFX;
        challenges.IsOn = AreChallengesShown;
    }
}
