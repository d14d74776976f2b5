/*
 * Checks the mission map and the mission offered on the home screen: what a card tells, which
 * mission is chosen next, and what locked chapters and missing scenes do. Tests build a history of
 * victories with Win and WinUpTo, then call Open, which stores the current mission and loads the
 * front end on the map or at home. How long Open runs matters, since the map announces new
 * missions and moves on by itself. Current and ShownTexts then tell where the player has been led.
 * The scene source reads two fields of the test, which decide what missions can be loaded.
 */
using HVPlugins.AdMediation;

namespace Kestrova.Tests;

public sealed class MissionScreenTests : IDisposable
{
    readonly NewPlayer player = new();

    /// <summary>If false, all missions of the catalogue have a scene, except those in <see cref="missionsWithoutScene"/>.</summary>
    bool hasOnlyShippedScenes;

    /// <summary>Missions that have no scene yet.</summary>
    string[] missionsWithoutScene = [];

    public MissionScreenTests()
    {
        GameAssemblies.RegisterTemplates();
        PlayerEnergyController.Init();
        player.Save.HasSkippedLessons = true;
        // The function reads the fields at each call, so a test may still change them after the
        // constructor has run.
        player.Game.Scenes.Sources.Add(name =>
        {
            if (hasOnlyShippedScenes)
                return MissionScene.Find(name);

            // Null means that there is no such scene. An empty action is a scene that loads and
            // holds nothing, which is enough to make a mission available.
            return StaticDataFinder.GetMission(name) is null || missionsWithoutScene.Contains(name) ? null : () => { };
        });
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Puts the player on a mission of the catalogue and loads the screen anew; an unknown name
    /// fails at once. A short time catches the map before it has moved on, the default one after
    /// it.
    /// </summary>
    void Open(string current, string screen = CanvasMissionScreen.Name, float seconds = 8)   // by then new missions have been announced
    {
        // The mode comes first, since GetModeData is given no mode and goes by the one in force.
        PersistentDataManager.gameMode = StaticDataFinder.GetMission(current)!.missionMode;
        PersistentDataManager.SetCurrentMission(current);
        PersistentDataManager.GetModeData!.CurrentSelectedMissionID = current;
        Prefs.Set(Q_StateManager.NextScreenKey, screen);
        Scene.Load("frontend_F");
        player.Game.Run(seconds);
    }

    /// <summary>
    /// Gives the mode and the mission together, as in "StoryMode Story_T1_M1", so that a right
    /// mission in a wrong mode is noticed.
    /// </summary>
    static string Current => $"{PersistentDataManager.gameMode} {PersistentDataManager.GetCurrentMission()}";

    /// <summary>
    /// Reports victories as fresh ones, which the map has yet to react to when it opens.
    /// </summary>
    static void Win(params IEnumerable<string> missions)
    {
        foreach (var mission in missions)
            PersistentDataManager.SetMissionEventCompleted(mission, isInGame: true);
    }

    /// <summary>Wins this mission just now, and all before it, except <paramref name="but"/>, long ago.</summary>
    static void WinUpTo(string last, string but = "")
    {
        // Goes by the order of the catalogue, in which story missions stand between challenges, so
        // winning up to a challenge wins the story missions before it too.
        var before = StaticDataFinder.GetAllMissions().Select(mission => mission.pk).TakeWhile(pk => pk != last);
        // The default for the exception is an empty name, which matches no mission and so leaves
        // none out.
        foreach (var mission in before.Except([but]))
        {
            Win(mission);
            PersistentDataManager.SetMissionEventCompleted(mission, isInGame: false);   // the victory has been seen
        }

        // This one is not marked as seen, so the map still treats it as the latest victory.
        Win(last);
    }

    /// <summary>The last mission of the campaign.</summary>
    static string LastMission => StaticDataFinder.GetAllMissions().Last(mission => mission.eTierNumber != eCampaignType.NONE).pk;

    static IEnumerable<string> ShownTexts => Scene.GetAll<Text>().Where(text => text.Owner.ActiveInScene).Select(text => text.ShownText);

    [Theory]
    [InlineData("Challenge_T1_C4", "Destroy {0} trucks", "Lost if 2 of them get through")]
    [InlineData("Challenge_T1_C3", "Hold the granary for 3:00", "About 3 min")]
    [InlineData("Challenge_T1_C6", "Armoured carriers", "Lost if it takes more than 4:40")]
    [InlineData("Challenge_T1_C9", "Destroy {0} radars", "Guards defeated")]
    [InlineData("Story_T1_M4", "Stop {0} infected", "About 4 min")]   // includes the last waves, which a trigger starts
    public void The_card_tells_what_the_plan_of_a_mission_asks(string mission, string goalFormat, string other)
    {
        // Lets the map choose missions that a new player has not unlocked.
        PersistentDataManager.allowLockedMissionSelect = true;
        Open(mission, seconds: 1);
        // The number is read from the plan itself, so the test still holds when a plan asks for
        // more or fewer targets. A format without {0} simply ignores it.
        var goal = MissionPlan.Parse(Resources.Text(MissionScene.Folder + mission)!, StaticDataFinder.GetMission(mission)).Win[0].Count;
        // The first argument is the larger set: the card may show other texts, but has to show
        // both of these.
        Assert.Subset(ShownTexts.ToHashSet(), new HashSet<string> { string.Format(goalFormat, goal), other });
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_card_names_no_defeat_that_a_learner_cannot_meet(bool hasWon)
    {
        // Only the status differs between the two cases: the same card must name this defeat after
        // a victory and leave it out before one.
        PersistentDataManager.GetOrCreateMissionEventData(StaticDataFinder.GetMission("Challenge_T1_C2"))!.status =
            hasWon ? EStoryProgress.Completed : EStoryProgress.Unlocked;
        PersistentDataManager.allowLockedMissionSelect = true;
        Open("Challenge_T1_C2", seconds: 1);
        Assert.Equal(hasWon, ShownTexts.Contains("Lost if 5 of your people fall"));
    }

    [Fact]
    public void The_map_locks_no_chapter_in_which_a_mission_is_won()
    {
        HVGameVariable.Instance.IsFTUESKIP = true;
        // Writes the status directly and reports no victory, so the chapter has to open by what
        // the missions say of themselves.
        foreach (var mission in StaticDataFinder.GetAllMissions())
            PersistentDataManager.GetOrCreateMissionEventData(mission)!.status = EStoryProgress.Completed;

        Open("Challenge_T1_C1");
        player.Game.Press(Key.PageDown);
        player.Game.Run(1.5f);
        Assert.Contains("Challenge_T2_", Current);
    }

    [Fact]
    public void Keys_lead_through_the_open_missions_and_a_locked_chapter_starts_nothing()
    {
        WinUpTo("Challenge_T1_C2");
        Open("Challenge_T1_C2");
        (Key Key, string Current, bool MayStart)[] steps =
        [
            (Key.E, "Challenge_T1_C3", true), (Key.Q, "Challenge_T1_C2", true), (Key.PageDown, "Challenge_T1_C2", false),
            (Key.PageUp, "Challenge_T1_C2", true), (Key.Digit2, "", false), (Key.Digit1, "Challenge_T1_C2", true),
        ];
        // An empty name for the mission fits whatever is current, so for Digit2 only the start
        // button is checked. PageDown shows a locked chapter while C2 stays current, and the
        // button must be off although that mission is open.
        foreach (var (key, current, mayStart) in steps)
        {
            player.Game.Press(key);
            player.Game.Run(1.5f);
            Assert.EndsWith(current, Current);
            Assert.True(player.Game.FindControl("Label_Start").Usable == mayStart, $"{key}");
        }

        player.Game.Press(Key.PageDown);
        player.Game.Run(1.5f);
        player.Game.PressOrClick("Enter");   // a popup names the mission that has to be won first, and leads to it
        Assert.Contains(LocalizationPlatform.GetTranslatedText("Challenge_T1_C3_Name"),
            Q_StateManager.self!.CurrentActivePopup!.GetAllBelow<Text>().Select(text => text.ShownText));
        player.Game.PressOrClick("Enter");
        player.Game.Run(1.5f);
        var pageInMiddle = CanvasMissionScreen.Instance!.GetScelectCampaign;
        // Pages count from 0, so the map is back at the first chapter.
        Assert.Equal(0, pageInMiddle);
    }

    [Fact]
    public void A_player_who_leaves_before_the_map_has_moved_on_is_led_to_the_next_chapter_later()
    {
        WinUpTo("Challenge_T1_C14");
        // Only 0.2 s, so the keys below arrive before the map has reached the next chapter.
        Open("Challenge_T1_C14", seconds: 0.2f);
        player.Game.Press(Key.Enter);   // must not start the old mission while the map moves on
        player.Game.Press(Key.Escape);
        player.Game.Run(1);
        // The home screen already names the mission that comes next, though the map never got to
        // show it.
        Assert.Contains("Pass of Knives", ShownTexts);
        player.Game.Click("Label_ToMissions");
        player.Game.Run(2);
        Assert.Equal("ChallengMode Challenge_T2_C1", Current);
        Assert.Equal(2, PersistentDataManager.MaxStoryTier);
    }

    /// <summary>
    /// In the first row Story_T1_M3 is still to be won and can be started. In the second only C9
    /// would follow, which has no scene: the map stands on it, but the start button is off and a
    /// text says that everything so far is won.
    /// </summary>
    [Theory]
    [InlineData("Story_T1_M3", "StoryMode Story_T1_M3", true)]
    [InlineData("", "ChallengMode Challenge_T1_C9", false)]
    public void A_mission_without_a_scene_is_not_announced_and_the_player_is_led_to_what_is_left(string unwonMission, string next, bool isLeft)
    {
        missionsWithoutScene = ["Challenge_T1_C9"];
        WinUpTo("Challenge_T1_C8", but: unwonMission);
        Open("Challenge_T1_C8", seconds: 1.5f);
        Assert.DoesNotContain("New mission", ShownTexts);
        Assert.Equal(next, Current);
        Assert.Equal(isLeft, player.Game.FindControl("Label_Start").Usable);
        Assert.Equal(!isLeft, ShownTexts.Contains("You have won every mission so far"));
    }

    [Fact]
    public void What_was_coming_soon_opens_when_the_catalogue_has_it()
    {
        var last = StaticDataFinder.GetMission("Challenge_T1_C1")!;
        var added = StaticDataFinder.GetMission("Challenge_T1_C2")!;
        // Makes C1 the end of the catalogue: it unlocks nothing and is marked as coming soon, so
        // the player stays on it.
        last.unlockedMissions.Clear();
        last.IsComminSoon = true;
        Win(last.pk);
        Open(last.pk);
        Assert.Equal("ChallengMode Challenge_T1_C1", Current);

        // The catalogue grows, but no new victory is reported: opening the map again has to be
        // enough to lead on to C2.
        last.unlockedMissions.Add(added);
        last.IsComminSoon = false;
        Open(last.pk);
        Assert.Equal("ChallengMode Challenge_T1_C2", Current);
        Assert.False(player.Save.ISNextToTierMissions);   // the player no longer waits for a newer version
    }

    /// <summary>
    /// A new player has 500 in cash. A cost of 300 leaves 200; a cost of 600 is too much, so the
    /// 500 stay and a popup opens. The gold must not make up for what is short.
    /// </summary>
    [Theory]
    [InlineData(300, 200, false)]
    [InlineData(600, 500, true)]
    public void A_challenge_is_skipped_for_its_own_currency(int cost, int cashLeft, bool isShort)
    {
        Open("Challenge_T1_C1", seconds: 0.5f);
        var challenge = new AchievementStaticData { pk = "Skipped" };
        challenge.challengeSkipCost.price.ReplaceValue(CurrencyType.Standard, cost);
        MessageManagerScript.ConfirmSkip(challenge);
        Assert.Equal(cashLeft, Wallet.Cash);
        Assert.Equal(20, Wallet.Gold);
        Assert.Equal(isShort, Q_StateManager.self!.IsPopupActive);
    }

    [Fact]
    public void After_a_victory_the_next_mission_is_chosen_and_another_one_waits()
    {
        // With three challenges won, the map goes to the first story mission, while C4 waits on
        // the other front.
        Win("Challenge_T1_C1", "Challenge_T1_C2", "Challenge_T1_C3");
        Open("Challenge_T1_C3");
        Assert.Equal("StoryMode Story_T1_M1", Current);
        player.Game.Click("Label_FrontLine");
        player.Game.Step();
        Assert.Equal("ChallengMode Challenge_T1_C4", Current);
        // A mission won before can be chosen again, and the map must not move away from it.
        player.Game.Click("Challenge_T1_C2");
        Assert.Equal("ChallengMode Challenge_T1_C2", Current);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void A_mission_won_long_ago_starts_at_once_after_a_restart()
    {
        WinUpTo("Challenge_T1_C2");
        // Saved by hand, because the restart goes on from what has been stored.
        PersistentDataManager.SavePlayerData();
        player.Restart();
        // The restarted game is given its scenes and its energy controller again. This time the
        // mission must really be found, since the test goes on into the loading scene.
        player.Game.Scenes.Sources.Add(MissionScene.Find);
        PlayerEnergyController.Init();
        // C2 was won last, but C1 is opened, whose victory has been seen. Enter therefore has to
        // work after 0.2 s, with no move of the map to wait for.
        Open("Challenge_T1_C1", seconds: 0.2f);
        player.Game.Press(Key.Enter);
        Assert.True(player.Game.RunUntil(() => Scene.Current == "loading", 2));
    }

    /// <summary>
    /// Winning up to C5 leads to the story, or to C6 if the story's mission is won as well. In the
    /// fourth row one mission is announced, yet the player is led to Story_T1_M2, which was left
    /// out earlier. When all is won, it begins again with C1.
    /// </summary>
    [Theory]
    [InlineData("Challenge_T1_C5", "", "Bread and Batteries", "StoryMode Story_T1_M2")]
    [InlineData("Challenge_T1_C5", "Story_T1_M2", "Ice Road", "ChallengMode Challenge_T1_C6")]   // the story's open mission is won already
    [InlineData("Story_T1_M2", "", "", "ChallengMode Challenge_T1_C6")]
    [InlineData("Challenge_T1_C7", "", "Rooftops", "StoryMode Story_T1_M2", "Story_T1_M2")]
    [InlineData("", "", "", "ChallengMode Challenge_T1_C1")]   // the whole campaign is won
    public void Map_and_home_lead_to_the_same_mission_that_is_still_to_be_won(string won, string alsoWon, string announced, string next, string unwonMission = "")
    {
        won = won == "" ? LastMission : won;
        WinUpTo(won, but: unwonMission);
        if (alsoWon != "")
            Win(alsoWon);

        Open(won, RUDID_PanelManager.HomeScreenName, seconds: 1);
        // The expected value holds mode and mission; the second word with "_Name" is the key of
        // the title that the home screen has to show.
        Assert.Contains(LocalizationPlatform.GetTranslatedText(next.Split(' ')[1] + "_Name"), ShownTexts);
        Open(won, seconds: 2);
        Assert.Equal(announced != "", ShownTexts.Contains("New mission"));
        // The added empty text lets the rows without an announcement pass this line; the line
        // above has already checked that nothing is announced there.
        Assert.Contains(announced, ShownTexts.Append(""));
        // Together with the 2 s above this makes the 8 s after which the map has moved on.
        player.Game.Run(6);
        Assert.Equal(next, Current);
        Open("Challenge_T1_C1", RUDID_PanelManager.HomeScreenName, seconds: 1);   // an old mission was looked at last
        Assert.Contains(LocalizationPlatform.GetTranslatedText(next.Split(' ')[1] + "_Name"), ShownTexts);
    }

    [Fact]
    public void After_everything_is_won_each_mission_comes_in_turn_unless_one_is_chosen_or_lost()
    {
        WinUpTo(LastMission);
        PersistentDataManager.SetMissionEventCompleted(LastMission, isInGame: false);
        // C1 and C2 are one victory ahead of the others, so C3 is the next in turn.
        foreach (var mission in player.Save.missionData)
            mission.noOfWins = mission.pk is "Challenge_T1_C1" or "Challenge_T1_C2" ? 2 : 1;

        Open("Challenge_T1_C2");
        Assert.Equal("ChallengMode Challenge_T1_C3", Current);
        player.Game.Click("Challenge_T1_C7");
        player.Game.Press(Key.Escape);
        player.Game.Run(1);
        Assert.Contains("Bell Tower", ShownTexts);
        // Stands for a try that was lost: the home screen must keep offering the mission chosen by
        // hand instead of the next in turn.
        player.Save.selectedMission!.attempts = 1;
        Open("Challenge_T1_C7", RUDID_PanelManager.HomeScreenName, seconds: 1);
        Assert.Contains("Bell Tower", ShownTexts);
    }

    [Theory]
    [InlineData(true, "Challenge_T2_C1", 2)]
    [InlineData(false, "Story_T1_M6", 1)]
    public void The_next_tier_waits_until_this_one_is_won(bool isStoryWon, string next, int tier)
    {
        // If Story_T1_M6 is left out, the player is led back to it and the tier stays 1, although
        // the last victory was in C14.
        WinUpTo("Challenge_T1_C14", but: isStoryWon ? "" : "Story_T1_M6");
        Open("Challenge_T1_C14");
        Assert.Equal(next, $"{PersistentDataManager.GetCurrentMission()}");
        Assert.Equal(tier, PersistentDataManager.MaxStoryTier);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void Every_card_leaves_room_for_its_photo_in_all_languages()
    {
        // Has to be set before the missions are picked below, because CanLoad asks the scene
        // source, which would otherwise accept the whole catalogue.
        hasOnlyShippedScenes = true;
        PersistentDataManager.allowLockedMissionSelect = true;
        var cut = new HashSet<string>();
        var missions = StaticDataFinder.GetAllMissions().FindAll(mission => mission.eTierNumber != eCampaignType.NONE && Scene.CanLoad(mission.sceneName));
        foreach (var _ in StaticDataFinder.GetAllLocalisationBibles())
        {
            LocalizationPlatform.NextLanguage();
            foreach (var mission in missions)
                foreach (var (screen, photo) in new[] { (CanvasMissionScreen.Name, "Photo"), (RUDID_PanelManager.HomeScreenName, mission.nameKey) })
                {
                    Open(mission.pk, screen, 0.1f);
                    var context = $"{LocalizationPlatform.GetCurrentLanguage()}, {mission.pk}, {screen}";
                    // Longer words take height from the photo, which must keep at least 90. The
                    // context tells which of the many combinations failed.
                    Assert.True(Scene.Find(o => o.Name == photo)!.Get<Rectangle>()!.Size.Y >= 90, context);
                    cut.UnionWith(Unreadable.Words);
                }
        }

        Assert.Empty(cut);
    }

    [Fact]
    public void All_words_have_room_in_all_languages()
    {
        Open("Challenge_T1_C1");
        RudidRepairController.Init();
        // With 5 of its health left the drone needs a repair; otherwise OpenWhenNeeded would open
        // nothing.
        RudidRepairController.Instance.AddOrUpdateRudidHealthData("DZ1", 5);
        HVAdMediationManager.Initialize(currentAge: -1);   // adds newsreels, which give some popups a third answer
        new SceneObject("Drone") { Tag = Player.Tag }.Add<HealthScript>();
        Action[] popups =
        [
            () => D_Panel_RudidRepairPopup.OpenWhenNeeded(),
            () => D_Panel_UpgradePopUp.CreateGoToStore(CurrencyType.Premium, 120),
            () =>
            {
                // The words and answers are handed over before the popup is activated, as it shows
                // what has been set by then. The other popups with such a call keep the same
                // order.
                D_Panel_ConfirmPurchaseYesNo.SetPurchaseToConfirm("Label_Revive", "Label_ReviveDesc", 5, CurrencyType.Premium,
                    () => { }, () => { }, _ => { }, _ingamePurchase: true);
                RUDID_PanelManager.ActivatePopUp(D_Panel_ConfirmPurchaseYesNo.Name);
            },
            () =>
            {
                D_Panel_EnergyExaustPopup.SetPopUpInformation("Energy_Exhausted_Heading", "Energy_Exhausted_info", () => { }, null);
                RUDID_PanelManager.ActivatePopUp("EnergyExaustNoPopup_UGUI");
            },
            () => RUDID_PanelManager.ActivatePopUp("StoryPopUp_UGUI"),
            () =>
            {
                D_Panel_RudidFullyRepairInfoPopup.SetPopUpInformation("Label_Repaired", "Label_ReviveDesc");
                RUDID_PanelManager.ActivatePopUp("RudidFullyRepairInfoPopup_UGUI");
            },
        ];
        var cut = new List<string>();
        var videoButtonCount = 0;
        foreach (var _ in StaticDataFinder.GetAllLocalisationBibles())
        {
            LocalizationPlatform.NextLanguage();
            foreach (var open in popups)
            {
                open();
                player.Game.Run(0.5f);
                cut.AddRange(Unreadable.Words);
                // Counts the third answers, to prove below that the popups were measured with
                // them.
                videoButtonCount += Scene.GetAll<Button>().Count(button => button.Label == "Label_WatchClip");
                RUDID_PanelManager.DeactivatePopUp();
            }
        }

        Assert.Empty(cut.Distinct());
        // Two buttons are expected for each language. Fewer would mean that the check of the words
        // had missed the wider form of a popup.
        Assert.Equal(2 * StaticDataFinder.GetAllLocalisationBibles().Count, videoButtonCount);
    }
}
