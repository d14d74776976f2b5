/*
 * Drives the menu's screens and popups through the panel and state managers, using small templates
 * in place of the real screens. Most tests call Open to load a menu scene with Home as main
 * screen, then change state, press keys or click buttons and let the game run so the change can
 * finish. The managers keep static state, so a fresh Game is made for each test and disposed after
 * it.
 */
namespace Kestrova.Tests;

[InitializedAtStart]
public sealed class PanelTests : IDisposable
{
    const string Folder = "03_UIPopupPrefab/";

    sealed class Page : Q_Panel;

    /// <summary>
    /// A screen's button carries the screen's own name and goes back, which lets a test click
    /// ActiveScreen to return. A popup's button closes that popup by name. The names sit under the
    /// same folder as the game's popups, so the managers find them by their short name.
    /// </summary>
    static readonly Template[] pages =
    [
        .. new[] { "Home", "Hangar", "Store", "Results" }.Select(name => new Template(Folder + name, o =>
        {
            o.Add<Page>();
            o.Screen().Button(name).Clicked += RUDID_PanelManager.PreviousState;
        })),
        .. new[] { "PopupA", "PopupB" }.Select(name => new Template(Folder + name, o => o.Popup(name).Answers().Button($"Close {name}")
            .Clicked += () => RUDID_PanelManager.DeactivatePopUp(name))),
    ];

    readonly Game game = new();
    readonly List<string> changes = [];

    public PanelTests()
    {
        GameAssemblies.RegisterTemplates();
        Template.Register(typeof(PanelTests).Assembly);
        // Records the order in which screens open; repeated or refused requests show up as missing
        // entries.
        Q_StateManager.OnScreenChange.Add((name, _) => changes.Add(name));
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The second request comes while PopupA lies on top, so looking only at the topmost popup
    /// would open another overlay. A single deactivation must then leave just PopupA in the
    /// history.
    /// </summary>
    [Fact]
    public void The_loading_overlay_opens_only_once_even_under_a_popup()
    {
        Open();
        PopupSpawner.ActiveLoadingOverLay();
        RUDID_PanelManager.ActivatePopUp("PopupA");
        PopupSpawner.ActiveLoadingOverLay();
        PopupSpawner.DeactiveLoadingOverLay();
        Assert.Equal(["PopupA"], Q_StateManager.self!.popUpHistory.Select(popup => popup.Name));
    }

    /// <summary>
    /// Loads the menu as if coming from another scene. The wish must be saved before the load,
    /// since the state manager reads it on starting. An empty name writes nothing and leaves the
    /// saved value as it is.
    /// </summary>
    void Open(string wantedScreen = "")
    {
        if (wantedScreen != "")
            Prefs.Set(Q_StateManager.NextScreenKey, wantedScreen);

        Scene.Load("Menu", () => new SceneObject("Screens").Add<Q_StateManager>(s =>
            {
                // Results is an exception for going back: after Hangar, Results, Store the way
                // back leads to Hangar. With no earlier screen left, Home is opened again, as in
                // "Hangar Home <", which ends in Home twice.
                s.mainState = "Home";
                s.BackButtonDefault = "Home";
                s.backButtonExceptions = ["Results"];
            }));
        game.Run(0.1f);
    }

    static string ActiveScreen => Q_StateManager.activeScreen?.Name ?? "";

    /// <summary>Each step opens a screen; "&lt;" goes back.</summary>
    [Theory]
    [InlineData("Hangar Store < <", "Home Hangar Store Hangar Home")]
    [InlineData("Hangar Store Hangar < <", "Home Hangar Store Hangar Store Hangar")]
    [InlineData("Hangar Home <", "Home Hangar Home Home")]
    [InlineData("Hangar Results Store <", "Home Hangar Results Store Hangar")]
    [InlineData("Nowhere Hangar Hangar <", "Home Hangar Home")]
    public void The_back_button_returns_through_the_earlier_screens(string steps, string seen)
    {
        Open();
        // In the last row the unknown Nowhere and the second Hangar change nothing, so only Home,
        // Hangar and Home are recorded.
        foreach (var step in steps.Split(' '))
        {
            if (step == "<")
                game.Click(ActiveScreen);
            else
                RUDID_PanelManager.GoToState(step);

            game.Run(0.5f);
        }

        Assert.Equal(seen, string.Join(' ', changes));
        // Screens that were left must be gone, not just hidden, or several pages would be found.
        Assert.Single(Scene.GetAll<Page>());
        Assert.Empty(game.Errors);
    }

    [Theory, InlineData("Store", "Store"), InlineData("Nowhere", "Home"), InlineData("PVPMatchResultScreen_UGUI", "Home")]
    public void The_menu_opens_once_what_the_last_scene_asked_for(string wantedScreen, string openedScreen)
    {
        Open(wantedScreen);
        Assert.Equal(openedScreen, ActiveScreen);
        // The second load makes no wish, so reaching Home shows that the first load used up the
        // saved one.
        Open();
        Assert.Equal("Home", ActiveScreen);
    }

    [Fact]
    public void Only_the_newest_popup_is_seen_and_what_it_hid_comes_back()
    {
        Open();
        RUDID_PanelManager.ActivatePopUp("PopupA", hidesScreen: true);
        RUDID_PanelManager.ActivatePopUp("PopupB");
        var answerCount = 0;
        // Only the second action counts, so the answer proves that Escape means no.
        D_Panel_SimpleYesNo.Open("Title", "Body", () => { }, () => answerCount++);
        game.Run(0.5f);
        Assert.False(game.HasControl("Close PopupA"));
        Assert.False(game.HasControl("Close PopupB"));
        Assert.False(game.HasControl("Home"));

        // Popups come back in reverse order: Escape uncovers PopupB, closing that uncovers PopupA,
        // and Home returns last because PopupA was opened with hidesScreen.
        game.Press(Key.Escape);
        Assert.Equal(1, answerCount);
        Assert.True(game.HasControl("Close PopupB"));
        Assert.False(game.HasControl("Close PopupA"));
        game.Click("Close PopupB");
        game.Run(0.5f);
        game.Click("Close PopupA");
        Assert.True(game.HasControl("Home"));
        Assert.False(Q_StateManager.self!.IsPopupActive);
    }

    [Fact]
    public void Popups_that_use_the_back_key_give_it_back_however_they_end()
    {
        Open();
        D_Panel_SimpleOk.Open("Title", "Body", backKeyAnswers: true);
        PopupSpawner.ShowPleaseWait();
        game.Run(0.5f);
        Assert.False(BackButtonHandler.BackButtonEnabled);
        // Closing the waiting popup must not hand the back key back while the dialog below still
        // uses it.
        PopupSpawner.ClosePleaseWait();
        game.Run(0.5f);
        Assert.False(BackButtonHandler.BackButtonEnabled);
        // What the player's answer sets stays so when the popup closes.
        D_Panel_SimpleOk.SetPopUpInformation("Title", "Body", () => BackButtonHandler.BackButtonEnabled = false);
        // Destroyed without an answer, the dialog must still release the back key.
        Scene.Get<D_Panel_SimpleOk>()!.Owner.Destroy();
        game.Run(0.1f);
        Assert.True(BackButtonHandler.BackButtonEnabled);
        // Opens with the information set before the destruction; its answer turns the back key
        // off, and closing must not turn it on again.
        RUDID_PanelManager.ActivatePopUp(D_Panel_SimpleOk.Name);
        game.Run(0.5f);
        game.Click("Ok");
        game.Run(0.1f);
        Assert.False(BackButtonHandler.BackButtonEnabled);
    }

    [Fact]
    public void An_answer_may_leave_the_dialog_open()
    {
        Open();
        var answers = 0;
        D_Panel_SimpleOk.SetPopUpInformation("Title", "Body", () => answers++, useBackInput: true, rewards: ["Flares", "Repair"]);
        // Keeps the dialog open after an answer, so Escape and Enter each reach it and the count
        // becomes 2.
        D_Panel_SimpleOk.IsSelfDestory = false;
        RUDID_PanelManager.ActivatePopUp("SimpleOkRewardPopup_UGUI");
        game.Run(0.5f);
        game.Press(Key.Escape);
        game.Press(Key.Enter);
        Assert.Equal(2, answers);
        Assert.True(game.HasControl("Ok"));
        Assert.NotNull(Scene.FindByPath("Flares"));
    }

    [Fact]
    public void The_agreement_shows_its_documents_and_has_no_way_around_it()
    {
        RUDID_PanelManager.ActivatePopUp("EulaScreen_UGUI");
        game.Run(0.5f);
        // Escape on the agreement itself must do nothing. After the privacy document opens and
        // covers Continue, the next Escape closes just the document, and acceptance is still 0
        // until Continue is clicked.
        game.Press(Key.Escape);
        game.Click("Label_Privacy");
        game.Run(0.5f);
        Assert.False(game.HasControl("Continue"));
        game.Press(Key.Escape);
        game.Run(0.5f);
        Assert.True(Loader.isEulaPopUp);
        Assert.Equal(0, Prefs.GetInt(EulaScreen_UGUI.AcceptedKey));
        game.Click("Continue");
        Assert.False(Loader.isEulaPopUp);
        Assert.Equal(1, Prefs.GetInt(EulaScreen_UGUI.AcceptedKey));
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(MissionState.Completed, "Mission_Completed", "CanvasMenuHanger")]
    [InlineData(MissionState.Failed_RudidKilled, "Mission_Failed", "CanvasMenuHanger")]
    public void A_mission_ends_in_black_with_its_outcome(MissionState end, string outcome, string next)
    {
        Open();
        new MissionManagerScript().OnMissionEnd(end);
        // With game time stopped, the fade has to advance on real time or the next screen would
        // never be saved.
        Time.Scale = 0;
        RUDID_PanelManager.GoToState("FadeToBlackScreen");
        var written = new HashSet<string>();
        // Steps frame by frame and gathers the texts seen, because the outcome may be gone by the
        // time the next screen is saved. Ten seconds is the limit if that never happens.
        for (var seconds = 0f; seconds < 10 && !Prefs.Has(Q_StateManager.NextScreenKey); seconds += Time.SecondsPerFrame)
        {
            game.Step();
            written.UnionWith(Scene.GetAll<Text>().Select(text => text.Value));
        }

        Assert.Contains($"]{outcome}[", written);   // a key without a text, as no texts are loaded
        Assert.Equal(next, Prefs.GetText(Q_StateManager.NextScreenKey));
    }
}
