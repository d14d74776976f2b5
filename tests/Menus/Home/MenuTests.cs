/*
 * Walks through the menu as a player would and checks its screens, header, settings and texts. The
 * constructor loads the menu scene, and the tests then press keys, click controls by name or open
 * a screen directly, and let some time pass before they look. Front tells which popup or screen
 * the player sees. The tests for languages switch through the catalogue and use Unreadable.Words
 * to find text that has no room.
 */
namespace Kestrova.Tests;

public sealed class MenuTests : IDisposable
{
    readonly NewPlayer player = new();

    Game Game => player.Game;

    public MenuTests()
    {
        GameAssemblies.RegisterTemplates();
        // Both managers are started before the scene loads, so the menu finds them ready.
        PlayerEnergyController.Init();
        RudidRepairController.Init();
        Scene.Load("frontend_F");
        Game.Run(0.5f);
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Null while no screen is active, which Front turns into an empty string.
    /// </summary>
    static string? Screen => Q_StateManager.activeScreen?.Name;

    /// <summary>The name of the popup in front, or else of the screen.</summary>
    static string Front => Q_StateManager.self!.popUpHistory.LastOrDefault()?.Name ?? Screen ?? "";

    [Fact]
    public void The_whole_menu_can_be_walked_with_the_back_key_and_without_a_mouse()
    {
        (Key Key, string Front)[] steps =
        [
            (Key.F1, "CanvasMissionScreen"), (Key.Escape, RUDID_PanelManager.HomeScreenName), (Key.Escape, "SimpleYesNoPopup_UGUI"),
            (Key.Escape, RUDID_PanelManager.HomeScreenName),
        ];
        // At home, Escape opens a question, and a second Escape closes it again and does not go
        // further back.
        foreach (var (key, front) in steps)
        {
            Game.Press(key);
            Game.Run(0.5f);
            Assert.Equal(front, Front);
        }

        foreach (var control in (string[])["settings", "Label_Credits"])
            WalkTo(control);

        Assert.Equal("CreditsPopup_UGUI", Front);
        // The credits lie over the options, so Escape must uncover the options and not close both.
        Game.Press(Key.Escape);
        Game.Run(0.5f);
        Assert.Equal("OptionsPopUp_UGUI", Front);
        Assert.Empty(Game.Errors);
    }

    /// <summary>Presses Tab until the control has the focus, and then Enter.</summary>
    void WalkTo(string control)
    {
        // Gives up after 40 presses, so a control that Tab cannot reach fails the check below
        // instead of hanging the test.
        for (var i = 0; i < 40 && Game.Canvases.Focused?.Owner.Name != control; i++)
            Game.Press(Key.Tab);

        Assert.Equal(control, Game.Canvases.Focused?.Owner.Name);
        Game.Press(Key.Enter);
        Game.Run(0.5f);
    }

    [Fact]
    public void The_header_counts_up_to_what_the_player_owns()
    {
        Wallet.Cash = 1_234_567;
        Game.Run(0.5f);
        // Half a second in, the header must still be counting; the full amount already on show
        // would mean that it jumped.
        Assert.NotEqual("1,234,567", Amount("cash"));
        // Changes a second amount in the middle of the first count, to show that neither stops the
        // other.
        Wallet.Gold = 0;   // while the header still counts up
        Game.Run(2.5f);
        Assert.Equal("1,234,567", Amount("cash"));
        Assert.Equal("0", Amount("gold"));

        Assert.False(HasWords("07:5"));   // the countdown to the next unit of energy begins at eight minutes
        PlayerEnergyController.Instance.AttemptConsumeEnergy(GameMode.StoryMode);
        Game.Run(2);
        Assert.Equal("9 / 10", Amount("energy"));
        // After 2 seconds a countdown from 08:00 stands near 07:58. The prefix fits 07:50 to
        // 07:59, so small differences in time do no harm.
        Assert.True(HasWords("07:5"));
    }

    /// <summary>
    /// Expects a button with an icon and an amount under this name, and throws when there is none.
    /// </summary>
    string Amount(string icon) => ((Button)Game.FindControl(icon)).IconAndAmount!.Value.Amount;
    /// <summary>
    /// Texts that are hidden in the scene do not count, as the countdown may exist before it is
    /// shown.
    /// </summary>
    static bool HasWords(string start) => Scene.GetAll<Text>().Any(text => text.Value.StartsWith(start) && text.Owner.ActiveInScene);

    [Theory]
    [InlineData("Label_Events", "Label_LE_NotLog_Title", "LE_Info_Title_Label")]
    [InlineData("Label_Online", "SESSION_EXPIRED_TITLE", "Match_About")]
    public void A_player_who_cannot_meet_others_yet_learns_why(string button, string signedOut, string rankTooLow)
    {
        // The hurdles include the cloud login, so the component that handles saves has to be in
        // the scene.
        new SceneObject("Saves").Add<CloudSave>();
        (string Why, Action Mend)[] hurdles =
        [
            ("Label_NotConnectedTitle", () => Game.Web.HasNetwork = () => true),
            ("Label_Caution", () => player.Save.DBFBConnected = true),
            (signedOut, () => Login.Current = new("marek", "key")),
            (rankTooLow, () => { }),
        ];
        foreach (var (reason, mend) in hurdles)
        {
            Game.Click(button);
            Game.Run(0.5f);
            Assert.True(Scene.GetAll<Text>().Any(text => text.Value == reason), reason);
            Game.Press(Key.Escape);
            Game.Run(0.5f);
            mend();
        }

        Assert.Equal(RUDID_PanelManager.HomeScreenName, Front);
    }

    /// <summary>
    /// The form is a currency and an amount with one colon, in upper or lower case. An unknown
    /// currency, a missing amount or a third part hides the button.
    /// </summary>
    [Theory]
    [InlineData("GOLD:1", "gold"), InlineData("cash:100", "cash")]
    [InlineData("Token:5", null), InlineData("Gold", null), InlineData("Gold:1:2", null)]
    public void The_button_for_a_video_shows_what_it_pays(string configuration, string? icon)
    {
        HVGameVariable.Instance.AbTestingList = [new() { pk = "Free_reward_HUD", HVGameVariable = configuration }];
        // Init reads the list, so the list has to be assigned first, and both before the button is
        // created.
        HVGameVariable.Instance.Init(isAbTesting: true);
        var badge = new SceneObject("Badge").OverlayCanvas().Box();
        badge.Add<HudFreeReward_UGUI>();
        Game.Run(1);
        // A hidden badge counts as null, the value that the wrong configurations expect.
        Assert.Equal(icon, badge.ActiveInScene ? badge.GetBelow<Image>()!.Icon : null);
    }

    [Fact]
    public void Settings_are_kept()
    {
        Game.Click("settings");
        Game.Run(0.5f);
        foreach (var row in (string[])["Label_Music", "Label_Sound", "Label_ShowChallenges", "Deutsch"])
            Game.Click(row);

        // The restart shows that the choices were stored and not just held in memory.
        player.Restart();
        Assert.True(MyAudioSettings.muteMusic && MyAudioSettings.muteSFX && Prefs.GetInt("ForceOIOpen") == 1);
        Assert.Equal("Deutsch", LocalizationPlatform.GetCurrentLanguage());
    }

    [ReleaseFact]
    public void No_setting_moves_or_lies_behind_another_when_there_is_news_and_the_login_ends()
    {
        HVGameVariable.Instance.GameVersion = DeviceInfoManager.GetBuildVersion();
        PersistentDataManager.InitPromotionEvent();
        RUDID_PanelManager.GoToState(D_Panel_Options.Name);
        Game.Run(0.5f);
        var quit = Game.FindControl("Label_Quit").Rect;
        // Remembers where the button lies before the connection changes the rows. The same place
        // afterwards means that nothing pushed it while the player might be about to click.
        var place = quit.ToWindow(default);
        player.Save.DBFBConnected = true;
        Game.Run(0.5f);
        Assert.Equal(place, quit.ToWindow(default));
        foreach (var row in (string[])["Label_Music", "Label_Quit", "Label_WhatsNew", "Label_Cloud_Save"])
            Game.Hover(row);   // throws when something covers it

        var signInAgain = Game.FindControl("SESSION_EXPIRED_TITLE").Rect;
        // Clicks at nine tenths of the width and height, close to the far corner, so a neighbour
        // that covers just the edge of the row is noticed too.
        Game.ClickAt(signInAgain.ToWindow(signInAgain.Size * 0.9f));
        Assert.Equal(AccountPopup.Name, Front);
    }

    [Fact]
    public void The_credits_show_too_little_of_the_device_id_to_open_its_account()
    {
        DeviceInfoManager.Initialize(new DeviceInfoAndroid());
        RUDID_PanelManager.GoToState(D_Panel_CreditsPopup.Name);
        Game.Run(0.5f);
        var id = DeviceInfoManager.GetDeviceUniqueIdentifier();
        var shown = Scene.Find(o => o.Name == "DeviceId")!.Get<Text>()!.ShownText;
        // Eight characters must be shown and a ninth must not, which fixes the length exactly. The
        // id has to have at least nine, or the range would throw.
        Assert.Contains(id[..8], shown);
        Assert.DoesNotContain(id[..9], shown);
        Assert.EndsWith("--", Scene.Find(o => o.Name == "UserId")!.Get<Text>()!.ShownText);   // there was no login yet
    }

    [Fact]
    public void The_choice_of_progress_names_every_loss_and_has_room_for_it_in_all_languages()
    {
        // A large amount of everything makes sure that each kind of loss has something to list.
        PersistentDataManager.AdjustExperiencePoints(1_000_000);
        foreach (var currency in (CurrencyType[])[CurrencyType.Standard, CurrencyType.Premium, CurrencyType.BattleTokens, CurrencyType.Tickets])
            PersistentDataManager.AdjustCurrency($"{currency}", 1_000_000);

        PersistentDataManager.PurchaseGift($"{GiftType.AirStrike}", 200);
        foreach (var _ in StaticDataFinder.GetAllLocalisationBibles())
        {
            LocalizationPlatform.NextLanguage();
            ProgressComparison.Open(new(new("", ""), "", "", new()));
            Game.Run(0.5f);
            Game.Click("Label_Online");
            // Takes the words before the first placeholder, so the text can be recognised in any
            // language once its values are filled in.
            var lossStart = LocalizationPlatform.GetTranslatedText("Label_Progression_GiveUp").Split('{')[0];
            // Single also fails when two texts match, so the losses must stand together in one
            // text.
            var losses = Scene.GetAll<Text>().Single(text => text.Value.Contains(lossStart));
            foreach (var key in (string[])["Label_Rank", "Label_BattelTokens", "Label_tickets", "Label_Boosters"])
                Assert.Contains($"{LocalizationPlatform.GetTranslatedText(key)} ", losses.Value);

            Assert.Empty(Unreadable.Words);
            // The popup has to stay lower than 1080 units even with the longest translation.
            Assert.True(Scene.Find(o => o.Name == "Popup")!.Get<Rectangle>()!.Size.Y < 1080);
            // Closes the popup, so the next language builds it anew and the search above does not
            // find two.
            RUDID_PanelManager.DeactivatePopUp();
        }
    }

    [Fact]
    public void All_words_have_room_in_all_languages()
    {
        // Collects the cut words of all languages and screens, so one run reports them together
        // instead of stopping at the first.
        var cut = new List<string>();
        Game.Scenes.Sources.Add(name => StaticDataFinder.GetMission(name) is null ? null : () => { });   // all missions of the catalogue have a scene
        PersistentDataManager.AdjustExperiencePoints(1_000_000);
        PersistentDataManager.SetMissionEventCompleted(nameof(Mission.Story_T1_M1), isInGame: false);
        DailyMissionManager.Instance.LoadDailyMissionData();
        HV_DailyReward.Instance.Initilize();
        player.Save.DailyRewardDataString = HVJsonHelper.Serialize(   // six rewards are claimed, on days before this month: the seventh has the longest text
            new HV_DailyRewardSaveData { ClaimedOn = { [$"Login/{DateTime.Now:yyyy-MM}"] = [-6, -5, -4, -3, -2, -1] } });
        RudidRepairController.Init();
        RudidRepairController.Instance.AddOrUpdateRudidHealthData("DZ1", 5);
        // Fills in the mission before the loop opens the popup that speaks of it.
        D_Panel_MissionUnlockPopUp.SetPopUpInformation(StaticDataFinder.GetMission(Mission.Challenge_T1_C2)!);
        foreach (var _ in StaticDataFinder.GetAllLocalisationBibles())
        {
            LocalizationPlatform.NextLanguage();
            foreach (var screen in (string[])[RUDID_PanelManager.HomeScreenName, "OptionsPopUp_UGUI", "CreditsPopup_UGUI", ProfileScreen.Name])
            {
                RUDID_PanelManager.GoToState(screen);
                Game.Run(0.5f);
                Check();
            }

            foreach (var tab in Enum.GetValues<eTabPanel>())
            {
                D_Panel_Store.Open(tab);
                Game.Run(0.1f);
                Check();
            }

            foreach (var popup in (string[])["RankUPPopup_UGUI", "MissionUnlockedPopup_UGUI", "LoginScreen_UGUI", "DailyBonusRewardPopup_UGUI",
                "RateThisAppPopup_UGUI", AccountPopup.Name, AccountOptions.Name, RUDID_PanelManager.HaveAccountPopupName])
            {
                RUDID_PanelManager.ActivatePopUp(popup);
                Game.Run(0.5f);
                Check();
                // Closes each popup after its check, so its words are not measured again behind
                // the next one.
                RUDID_PanelManager.DeactivatePopUp();
            }
        }

        Assert.True(cut.Count == 0, string.Join("; ", cut.Distinct()));

        // Reads what is on show at this moment, so it has to be called while the screen or popup
        // is still open.
        void Check() => cut.AddRange(Unreadable.Words);
    }
}
