/*
 * Follows a mission from its end to its payment and checks what the player gets, what the results
 * show and what a restart in between does. Begin starts a field scene whose mission is won after
 * one second, and the tests then run the game for a while or end the mission themselves. An ended
 * mission is first noted in the save as unpaid. It is paid later in the same run, or by
 * MissionResult.PayOwed after a restart, and Balance compares the player's means before and after.
 */
namespace Kestrova.Tests;

public sealed class ResultsTests : IDisposable
{
    const string MissionKey = "Challenge_T1_C3";

    readonly NewPlayer player = new();

    public ResultsTests()
    {
        GameAssemblies.RegisterTemplates();
        Begin();
    }

    public void Dispose() => player.Dispose();

    /// <summary>Starts a mission that is won after one second.</summary>
    void Begin()
    {
        // The mission is chosen before the scene loads, so that the managers created there find
        // it.
        PersistentDataManager.SetCurrentMission(MissionKey);
        SocialManagerScript.Init();
        StatManagerScript.Init();
        PersistentDataManager.AddCompletedAchievement(new() { m_pk = "Sorties_1" });   // the achievement for a first victory would pay, too
        StaticAchievementManager.Initialize();
        Scene.Load("field", () =>
        {
            new SceneObject("Managers").Add<XPManagerScript>();
            new SceneObject("Mission").Add<MissionManagerScript>(m =>
                m.m_WinRules = [new() { m_Condition = WinCondition.TimeExpired, m_Threshold = 1 }]);
        });
        // The short run lets the new objects begin before the mission is started through its
        // instance.
        player.Game.Run(0.1f);
        MissionManagerScript.Instance!.startMission();
    }

    /// <summary>
    /// Experience is cut to a whole number, so that the tuples can be compared exactly.
    /// </summary>
    static (int Cash, int Gold, int Experience) Balance => (Wallet.Cash, Wallet.Gold, (int)PersistentDataManager.GetPlayerExperiencePoints());

    /// <summary>
    /// The expected rewards are read from the game's own data, so the tests keep working when the
    /// mission's rewards are changed.
    /// </summary>
    static MissionStaticData FlownMission => StaticDataFinder.GetMission(MissionKey)!;
    static int Cash => FlownMission.objectiveReward!.GetCashReward();
    static int Gold => FlownMission.objectiveReward!.GetGoldReward();
    static int Experience => FlownMission.objectiveReward!.xp;

    [Theory]
    [InlineData(0.5f, false)]    // still flying
    [InlineData(2, false)]       // the mission is over, but its victory isn't announced yet
    [InlineData(2.7f, true)]
    [InlineData(3.4f, true)]
    [InlineData(4, true)]        // while the results are shown
    [InlineData(10, true)]
    public void A_victory_is_paid_once_whenever_the_program_ends(float seconds, bool isWon)
    {
        // The balance is taken while the mission is still being flown, before anything can have
        // been paid.
        var before = Balance;
        player.Game.Run(seconds);
        player.Restart();
        // The second round asks for payment again after another restart and must find the same
        // balance, so a victory that is already paid isn't paid twice.
        for (var start = 0; start < 2; start++)
        {
            MissionResult.PayOwed();
            Assert.Equal(isWon, PersistentDataManager.CheckMissionEventCompleted(MissionKey));
            Assert.Equal(isWon ? (before.Cash + Cash, before.Gold + Gold, before.Experience + Experience) : before, Balance);
            // The victory also brings enough experience for a rank, and the note of it has to
            // survive the restart.
            Assert.Equal(isWon ? 1 : 0, Prefs.GetInt(PersistentDataManager.PendingRankUpKey));
            player.Restart();
        }
    }

    [Fact]
    public void Music_plays_under_the_results()
    {
        var music = new Sound("Music/win", 60);
        AudioManagerScript.Init();
        player.Game.Run(10);
        Assert.Contains(Scene.GetAll<SoundSource>(), source => source.IsPlaying && source.Clip == music);
    }

    [Fact]
    public void The_cash_booster_also_counts_for_a_victory_that_is_paid_at_the_next_start()
    {
        PersistentDataManager.PurchaseGift("CashBooster", 1);
        PersistentDataManager.ToggleEquipBooster("CashBooster");
        new SceneObject("Cash").Add<CurrencyManagerScript>();
        var before = Balance;
        // Waits for the moment when the mission is noted but its payment is still open, and
        // crashes there. The booster must have been noted with it, so the next start pays twice
        // the cash.
        Assert.True(player.Game.RunUntil(() => player.Save.UnpaidMission != null, 5));
        player.CrashAndRestart();
        MissionResult.PayOwed();
        Assert.Equal(before.Cash + 2 * Cash, Balance.Cash);
    }

    [Fact]
    public void A_live_event_is_flown_again_only_as_long_as_that_counts()
    {
        HV_AsyncController.Init();
        // The league ends in 3600 seconds. The buffer set further down is 7200 seconds, more than
        // the time that is left, so another flight would no longer count and its button
        // disappears.
        var league = new HV_League { Status = HV_LeagueStatus.Started, endTimeStamp = HV_ServerLayer.TimeInSeconds + 3600 };
        league.RefreshTimeRemaining();
        var flown = new EventData(league);
        HV_AsyncController.EventManager.currentEvent = flown;
        PersistentDataManager.gameMode = GameMode.LEMode;
        var game = player.Game;
        Assert.True(game.RunUntil(() => game.HasControl("Label_FlyAgain"), 20));
        flown.modeData.BufferTimeBeforeEventFinish = 2 * 3600;
        game.Run(0.1f);
        Assert.False(game.HasControl("Label_FlyAgain"));
        // The key must be as dead as the missing button, so the scene stays the same.
        game.Press(Engine.Key.R);
        game.Run(1);
        Assert.Equal("field", Scene.Current);
    }

    [Fact]
    public void A_victory_can_be_shown_to_others()
    {
        var game = player.Game;
        var copiedText = "";
        // The text for the clipboard is caught here, to be checked below.
        game.Window.WriteClipboard = text => copiedText = text;
        Assert.True(game.RunUntil(() => game.HasControl("Label_Share"), 20));
        game.Press(Engine.Key.P);
        // The window would deliver its next picture to this callback. The test calls it directly
        // with one that is painted from the canvas.
        game.Window.NextPictureCallback!(CanvasPainter.Picture(game));
        // The text is awaited in real time while the game is stepped, with a limit so that a
        // missing text fails the test.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            game.Step();
            return copiedText != "";
        }, TestTimeout.Max));
        // The nation-wide form of the mission's name isn't used: the copied text has it in
        // capitals, in the current language.
        Assert.Contains(LocalizationPlatform.GetTranslatedText(FlownMission.nameKey).ToUpper(), copiedText);
        var picture = Assert.Single(Directory.GetFiles(Path.Combine(game.Folders.Player, "pictures")));
        Assert.Contains(Scene.GetAll<Text>(), text => text.Value.Contains(picture));
    }

    [Fact]
    public void The_buttons_come_with_the_results_and_a_click_ends_the_counting()
    {
        var game = player.Game;
        Assert.True(game.RunUntil(() => Q_StateManager.activeScreen?.Name == CanvasHUDResultsMain.Name, 5));
        game.Run(1);
        game.Press(Engine.Key.Enter);
        // Enter comes before the buttons do and must not make them appear early or skip them.
        Assert.False(game.HasControl("Label_Continue") || game.HasControl("Label_FlyAgain"));
        Assert.True(game.RunUntil(() => game.HasControl("Label_Continue"), 4));
        // The amounts count up from zero, so their first state is +0. The click then shows the
        // final amounts at once.
        Assert.Equal(["+0", "+0", "+0"], Amounts());
        game.Press(Engine.Key.MouseLeft);
        Assert.Equal([$"+{Cash}", $"+{Gold}", $"+{Experience}"], Amounts());

        static IEnumerable<string> Amounts() => Scene.Get<RewardInfoDataScript>()!.Owner.GetAllBelow<Text>()
            .Where(text => text.Owner.Name == "Amount").Select(text => text.ShownText);
    }

    [Fact]
    public void A_mission_that_is_flown_again_at_once_pays_only_a_part_of_the_cash()
    {
        player.Game.Run(5);   // the results begin with a banner, and R works before their buttons appear
        var first = Balance;
        player.Game.Press(Engine.Key.R);
        // R only notes the scene that the loading screen should open next. The test then begins
        // the mission itself.
        Assert.Equal(FlownMission.sceneName, Prefs.GetText(LoadingScene.NextSceneKey));
        for (var again = 1; again < 3; again++)
        {
            Begin();
            player.Game.Run(5);
            var repeatedCash = FlownMission.AfterMissionCompletedReward!.GetCashReward();
            // The reward for a repeated flight must be at least 1 and below that of the first, or
            // the comparison below would prove little.
            Assert.InRange(repeatedCash, 1, Cash - 1);
            // Only cash grows, by the same amount for each repetition. If a repeated flight pays
            // 40, the second round expects 80 more than after the first victory, with gold and
            // experience unchanged.
            Assert.Equal((first.Cash + again * repeatedCash, first.Gold, first.Experience), Balance);
        }
    }

    [Fact]
    public void Boosters_multiply_cash_and_experience_and_a_gift_among_the_rewards_is_given()
    {
        PersistentDataManager.PurchaseGift("XPBooster", 1);
        PersistentDataManager.ToggleEquipBooster("XPBooster");
        CurrencyManagerScript.currencyMultiplier = 2;
        FlownMission.objectiveReward!.RewardItemList.Add(new GiftRewardItem
            { _type = ContentItemType.Gift, _GiftName = GiftType.AirStrike, _quantity = 1 });
        var before = Balance;
        player.Game.Run(5);
        // The booster's amount is what it adds to the normal experience, so an amount of 1 means
        // twice as much.
        var times = (int)StaticDataFinder.GetGift("XPBooster")!.amount + 1;
        Assert.Equal((before.Cash + 2 * Cash, before.Gold + Gold, before.Experience + times * Experience), Balance);
        // The booster is used up by this flight, while the gift among the rewards has arrived.
        Assert.Equal(0, PersistentDataManager.GetNumGifts("XPBooster"));
        Assert.Equal(1, PersistentDataManager.GetNumGifts("AirStrike"));
    }

    /// <summary>
    /// The last number is how many boosters are left. Only the campaign victory brings experience
    /// and uses the booster up, while a defeat and a flight in a live event leave it.
    /// </summary>
    [Theory]
    [InlineData(GameMode.ChallengMode, MissionState.Completed, 0)]
    [InlineData(GameMode.ChallengMode, MissionState.Failed_RudidKilled, 1)]
    [InlineData(GameMode.LEMode, MissionState.Completed, 1)]
    public void The_booster_for_experience_waits_for_a_flight_that_brings_some(GameMode mode, MissionState end, int left)
    {
        PersistentDataManager.PurchaseGift("XPBooster", 1);
        PersistentDataManager.ToggleEquipBooster("XPBooster");
        PersistentDataManager.gameMode = mode;
        MissionManagerScript.Instance!.EndMission(end);
        // A defeat is noted as unpaid, too, so the crash and the later payment go the same way in
        // each case.
        Assert.True(player.Game.RunUntil(() => player.Save.UnpaidMission != null, 5));
        player.CrashAndRestart();
        MissionResult.PayOwed();
        Assert.Equal(left, PersistentDataManager.GetNumGifts("XPBooster"));
    }

    [Fact]
    public void A_lost_flight_says_what_its_experience_is_for()
    {
        PersistentDataManager.AdjustExperiencePoints(Experience);
        MissionManagerScript.Instance!.m_FailMessageList = [new() { m_FailMessageKey = "Failure_Rockets" }];
        MissionManagerScript.Instance.EndMission(MissionState.Failed_RudidKilled);
        Assert.True(player.Game.RunUntil(() => player.Game.HasControl("Label_FlyAgain"), 20));
        player.Game.Run(2);
        // Value holds the key of the text and ShownText its translation, so the same object can be
        // found once and checked in each language.
        var words = Scene.GetAll<Text>().Single(text => text.Value == "Label_GoalsInFlight");
        foreach (var _ in StaticDataFinder.GetAllLocalisationBibles())
        {
            LocalizationPlatform.NextLanguage();
            player.Game.Run(0.1f);
            // The shown words are passed as the message, so a failure names the translation that
            // is too long.
            Assert.False(words.Block.IsCut, words.ShownText);
        }
    }

    [Fact]
    public void A_defeat_pays_nothing_and_a_badly_damaged_drone_does_not_fly_again()
    {
        RudidRepairController.Init();
        var before = Balance;
        MissionManagerScript.Instance!.EndMission(MissionState.Failed_RudidKilled);
        player.Game.Run(6);
        Assert.Equal(before, Balance);
        // The drone's health is set to 1 after the defeat. R then leads to the front end instead
        // of another flight.
        RudidRepairController.Instance.AddOrUpdateRudidHealthData("DZ1", 1);
        player.Game.Press(Engine.Key.R);
        player.Game.Run(1);
        Assert.Equal("frontend_F", Scene.Current);
        Assert.Empty(player.Game.Errors);
    }
}
