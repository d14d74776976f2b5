/*
 * Takes the daily mission through flights, restarts, crashes and jumps of the clock, and checks
 * the chosen mission, the attempts left and the purse. The constructor sets the clock to noon on
 * the first day, completes two story missions and lets the manager choose one of them. Fly goes
 * from the menu into the mission, while Start ends the game, begins it again at a given time and
 * settles what is owed. In both setups the clock comes before Prepare, because the manager's data
 * is loaded there.
 */
using System.Globalization;

namespace Kestrova.Tests;

/// <summary>The mission of the day, which changes every 24 hours, counts the player's attempts, and pays once.</summary>
public sealed class DailyMissionTests : IDisposable
{
    /// <summary>
    /// A new day must bring another mission than the last, which takes at least two to choose from.
    /// </summary>
    const string First = nameof(Mission.Story_T1_M1);
    const string Second = nameof(Mission.Story_T1_M2);
    /// <summary>
    /// What one won daily mission pays at rank 4, the rank set in the constructor. Another rank or
    /// pay table needs other numbers here.
    /// </summary>
    const int Cash = 600;
    const int Gold = 5;

    readonly NewPlayer player = new();

    public DailyMissionTests()
    {
        // This moment becomes the start of the first mission's day, and the 12:00 in the tests
        // below derives from it.
        SetClock("01 12:00");
        Prepare();
        PersistentDataManager.AdjustExperiencePoints(1000);   // rank 4
        player.Save.paidRank = 4;
        foreach (var mission in (string[])[First, Second])
            PersistentDataManager.SetMissionEventCompleted(mission, isInGame: false);

        // Saved here so that a killed game comes back with the rank and both victories.
        PersistentDataManager.SavePlayerData();
        DailyMissions.ToCheckMissionOnStart();   // chooses the first mission
    }

    public void Dispose() => player.Dispose();

    static DailyMissionManager DailyMissions => DailyMissionManager.Instance;
    static string Chosen => DailyMissions.m_saveDta.m_currentMissionPK;
    static (int Cash, int Gold) Purse => (Wallet.Cash, Wallet.Gold);

    /// <summary>
    /// Takes a day of the month and a time, read as UTC: "02 12:10" is ten past noon on the second.
    /// The fixed offset keeps the tests independent of the machine's time zone.
    /// </summary>
    static void SetClock(string time) => HVTimer.Instance.StartStopwatch(
        new DateTimeOffset(DateTime.Parse("2027-01-" + time, CultureInfo.InvariantCulture), TimeSpan.Zero).ToUnixTimeMilliseconds());

    /// <summary>Prepares the menu's managers, and two missions that are won after one second.</summary>
    void Prepare()
    {
        GameAssemblies.RegisterTemplates();
        // Offers a scene for these two names only and returns null for others. The menu doesn't
        // depend on this source, so a test can clear the list and still be in the menu.
        player.Game.Scenes.Sources.Add(name => name is not (First or Second) ? null : () =>
        {
            SocialManagerScript.Init();
            StatManagerScript.Init();
            new SceneObject("Managers").Add<XPManagerScript>();
            new SceneObject("Screens").Add<Q_StateManager>(s => s.overrideMainState = false);
            new SceneObject("Mission").Add<MissionManagerScript>(m =>
                {
                    m.sceneName = name;
                    m.m_WinRules = [new() { m_Condition = WinCondition.TimeExpired, m_Threshold = 1 }];
                });
        });
        PlayerEnergyController.Init();
        RudidRepairController.Init();
        DailyMissions.LoadDailyMissionData();
    }

    /// <summary>
    /// Ends the game by a crash or in good order, then sets it up anew. PayOwed comes after
    /// Prepare, when the managers are ready, and pays for a victory whose reward the last game
    /// didn't get to hand out.
    /// </summary>
    void Start(bool isKilled, string time)
    {
        if (isKilled)
            player.CrashAndRestart();
        else
            player.Restart();

        SetClock(time);
        Prepare();
        MissionResult.PayOwed();
        player.Game.Run(1);
    }

    void Fly()
    {
        Scene.Load("frontend_F");
        player.Game.Run(1);
        // Taken before the press. The attempt that is used up on the way to the flight must not
        // show in this fingerprint.
        var before = Progress();
        CanvasMenuMain.PlayDailyMission();
        player.Game.Run(0.5f);
        player.Game.Press(Key.Enter);
        // Either mission will do here, as chance may have chosen the one or the other. Ten seconds
        // is the limit for loading.
        Assert.True(player.Game.RunUntil(() => Scene.Current is First or Second, 10));
        StaticAchievementManager.Initialize();
        player.Game.Run(0.1f);
        MissionManagerScript.Instance!.startMission();
        Assert.Equal(before, Progress());   // nothing changed that would make another machine ask which progress to keep

        static string Progress() => PlayerData.ComputeFingerprint(PersistentDataManager.SerializeToXML(PersistentDataManager.playerData!));
    }

    /// <summary>A mission's day lasts 24 hours. The next one begins at the same hour, even if the game is started later.</summary>
    [Theory]
    [InlineData("01 23:00", "01 12:00", true)]
    [InlineData("02 12:10", "02 12:00", false)]
    [InlineData("03 18:00", "03 12:00", false)]
    [InlineData("31 11:00", "30 12:00", false)]   // the game was closed for a month
    public void Each_day_has_its_mission(string now, string begins, bool isSame)
    {
        // Days follow each other in steps of 24 hours from noon on the first, whenever the game is
        // started. At 18:00 on the third the day began at noon; at 11:00 on the 31st that noon is
        // still ahead, so the day began on the 30th.
        var before = Chosen;
        Start(isKilled: true, now);
        Assert.Equal(isSame, before == Chosen);
        Assert.Equal(TimerState.START, DailyMissions.TimeMgr.TimerState);
        Assert.Equal(begins, $"{DateTime.UnixEpoch.AddSeconds(DailyMissions.m_saveDta.m_startTimeInSecond + 1):dd HH:mm}");   // the start may be a moment early
    }

    [Fact]
    public void A_clock_that_was_ahead_keeps_nobody_waiting_for_more_than_a_day()
    {
        // The visit on the 20th moves the mission's day there. Back on the second, that start lies
        // 18 days ahead, but the wait must shrink to a day, so the mission is open at 12:01 on the
        // third.
        Start(isKilled: false, "20 12:00");
        Start(isKilled: false, "02 12:00");
        Assert.Equal(TimerState.UPCOMING, DailyMissions.TimeMgr.TimerState);
        Start(isKilled: false, "03 12:01");
        Assert.Equal(TimerState.START, DailyMissions.TimeMgr.TimerState);
    }

    [Theory]
    [InlineData(0.5f, false)]   // during the flight
    [InlineData(2.7f, true)]    // after the mission's end
    [InlineData(4, true)]       // while the results are shown
    [InlineData(10, true)]
    public void The_daily_mission_starts_and_pays_once_whenever_the_game_is_killed(float seconds, bool isWon)
    {
        var purse = Purse;
        var flown = Chosen;
        Fly();
        Assert.Equal(flown, Scene.Current);
        var name = LocalizationPlatform.GetTranslatedText(StaticDataFinder.GetMission(flown)!.nameKey);
        // No reminder of this mission, as its day would be over by then.
        Assert.DoesNotContain(Reminders.Waiting, note => note.message!.StartsWith(name));
        Assert.Equal(WeaponType.Cannon_K4C1, PersistentDataManager.GetWeaponInSlot("DZ1", 0));
        player.Game.Run(seconds);
        // The first start pays what the killed game left owing, and the second shows that nothing
        // is paid again.
        for (var start = 0; start < 2; start++)
        {
            Start(isKilled: true, "01 13:00");
            Assert.Equal(isWon ? (purse.Cash + Cash, purse.Gold + Gold) : purse, Purse);
            // A victory closes the day: the next mission is chosen with all 10 attempts, but has
            // to wait. A flight that was cut short costs its attempt, leaves 9, and the same
            // mission stays open.
            Assert.Equal(isWon ? (10, TimerState.UPCOMING) : (9, TimerState.START), (DailyMissions.m_saveDta.m_noOfAttempts, DailyMissions.TimeMgr.TimerState));
            Assert.Equal(isWon, Chosen != flown);
        }

        Scene.Load("frontend_F");
        player.Game.Run(1);
        Assert.Equal(GameMode.ChallengMode, PersistentDataManager.gameMode);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void A_mission_that_cannot_be_loaded_takes_no_attempt()
    {
        Scene.Load("frontend_F");
        player.Game.Run(1);
        CanvasMenuMain.PlayDailyMission();
        // Without its source the scene can't be loaded, though the player has already opened the
        // mission in the menu. Enter must then leave the player there with all 10 attempts.
        player.Game.Scenes.Sources.Clear();
        player.Game.Run(0.5f);
        player.Game.PressOrClick("Enter");
        Assert.Equal("frontend_F", Scene.Current);
        Assert.Equal(10, DailyMissions.m_saveDta.m_noOfAttempts);
    }

    /// <summary>The game checks the clock twice a second. Depending on <paramref name="wait"/>, it does so between the press and the flight, or not.</summary>
    [Theory, InlineData(0, true), InlineData(0.15f, true), InlineData(0.3f, false), InlineData(0.45f, true)]
    public void A_player_who_starts_as_the_day_ends_is_told_and_keeps_the_next_mission_whole(float wait, bool isFlown)
    {
        Scene.Load("frontend_F");
        player.Game.Run(1);
        CanvasMenuMain.PlayDailyMission();
        player.Game.Run(0.5f + wait);
        player.Game.Press(Key.Enter);
        var flown = Chosen;
        // The day ends right after the press, and it matters what comes next. After a wait of 0.3
        // the clock is checked before the flight: the player gets a message, and the new mission
        // keeps its 10 attempts. With the other waits the flight comes first and takes one attempt
        // from the old mission. A change to the rhythm of the check or to the loading time shifts
        // these rows.
        SetClock("02 12:01");
        player.Game.Run(2);
        Assert.Equal(isFlown, Chosen == flown);
        if (isFlown)
        {
            Assert.Equal(flown, Scene.Current);
            Assert.Equal(9, DailyMissions.m_saveDta.m_noOfAttempts);
        }
        else
        {
            Assert.Equal("frontend_F", Scene.Current);
            Assert.Equal(D_Panel_SimpleOk.Name, Q_StateManager.self!.CurrentActivePopup?.Name);
            Assert.Equal(10, DailyMissions.m_saveDta.m_noOfAttempts);
        }
    }

    [Fact]
    public void The_last_defeat_ends_the_day_and_each_new_try_takes_an_attempt()
    {
        // Enough for the flight and one more try: Fly leaves 1, and the R below leaves 0.
        DailyMissions.m_saveDta.m_noOfAttempts = 2;
        var flown = Chosen;
        Fly();
        MissionManagerScript.Instance!.EndMission(MissionState.Failed_RudidKilled);
        player.Game.Run(6);
        Assert.Equal(flown, Chosen);
        Assert.Equal(1, DailyMissions.m_saveDta.m_noOfAttempts);
        player.Game.Press(Key.R);
        // The new try is paid for at the press, before anything is flown, so quitting can't save
        // the attempt.
        Assert.Equal(0, DailyMissions.m_saveDta.m_noOfAttempts);
        player.Game.Run(3);
        MissionManagerScript.Instance!.EndMission(MissionState.Failed_RudidKilled);
        player.Game.Run(6);
        // The first defeat left the mission open because an attempt remained. This one, with none
        // left, moves on to the next day's mission and offers no further flight.
        Assert.Equal(TimerState.UPCOMING, DailyMissions.TimeMgr.TimerState);
        Assert.False(player.Game.HasControl("Label_FlyAgain"));
    }

    /// <summary>
    /// Goes through the ranks in the game's data, so a rank added without a row in the pay table
    /// fails here.
    /// </summary>
    [Fact]
    public void Every_rank_has_its_pay() => Assert.All(StaticDataFinder.GetAllRanks(),
        rank => Assert.NotNull(DailyMissionDataSo.Load().ForLevel(rank.levelAsInt)));

    [Fact]
    public void There_is_no_daily_mission_before_the_first_victory()
    {
        // Takes back the victories from the constructor, which leaves nothing to choose a daily
        // mission from.
        foreach (var mission in player.Save.storyEvents)
            mission.status = EStoryProgress.Unlocked;

        DailyMissions.SetNewMission();
        Assert.False(DailyMissions.isValidMissionAvailable());
        // With a single victory there is one candidate, so the choice no longer depends on chance.
        PersistentDataManager.SetMissionEventCompleted(First, isInGame: false);
        DailyMissions.SetFreshMission();   // chooses one that opens at once
        Assert.Equal(First, Chosen);
    }
}
