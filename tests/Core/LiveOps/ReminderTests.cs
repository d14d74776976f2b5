/*
 * Follows reminders from being scheduled to being shown by the system or reported at the next
 * start. LocalPNManager schedules them by type, while AddReminder puts one straight into Reminders
 * with a chosen delay. The waiting ones outlive a restart, and the tests read them from
 * Reminders.Waiting. Due times are compared with the real clock, so some tests sleep or allow a
 * small range.
 */
namespace Kestrova.Tests;

/// <summary>Reminders call the player back once, at the right moment.</summary>
public sealed class ReminderTests : IDisposable
{
    /// <summary>
    /// Holds what is on display at the moment: Clear empties the list, so an empty list can also
    /// mean that shown reminders were taken away.
    /// </summary>
    sealed class Desktop : ISystemNotifications
    {
        public readonly List<string> ShownTexts = [];

        public bool Show(string title, string text, Picture? picture)
        {
            ShownTexts.Add(text);
            return true;
        }

        public void Clear() => ShownTexts.Clear();
    }

    const int Hour = 3600;

    readonly NewPlayer player = new();

    public ReminderTests() => Begin();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Needed after every start of a game, so Restart calls it again.
    /// </summary>
    static void Begin()
    {
        HVPluginsManager.Initialize();
        Rudid_AnalyticsMono.Init();
    }

    void Restart()
    {
        player.Restart();
        Begin();
    }

    /// <summary>
    /// One "id:delay" for each waiting reminder, with the delay in milliseconds.
    /// </summary>
    static string Waiting => string.Join(" ", Reminders.Waiting.Select(note => $"{note.pnid}:{note.delay}"));

    /// <summary>The reminders that fell due while nobody played, and that nothing has shown yet.</summary>
    static string[] GetMissedReminders()
    {
        var messages = new List<string>();
        // ReplaceAll leaves this as the only listener, so a listener from an earlier call doesn't
        // collect as well. The list is filled during the call below.
        HVPushNotification.onNotificationOpened.ReplaceAll(notes => messages.AddRange(notes.Select(note => note.message!)));
        HVPushNotification.GetPendingPushData();
        return [.. messages];
    }

    /// <summary>
    /// The id comes from the text's hash, which is stable only within one run of the program; that
    /// suffices because Restart stays in the same process. Delay and due must describe the same
    /// moment.
    /// </summary>
    static void AddReminder(string text, TimeSpan delay) =>
        Reminders.Add(new() { pnid = text.GetHashCode(), message = text, delay = (long)delay.TotalMilliseconds, due = DateTime.UtcNow + delay });

    /// <summary>
    /// HEALTH_FULL adds no hours, so 3600 seconds give 3600000 ms. DAILY_REWARD_PN adds 24 hours,
    /// so even 0 seconds give 86400000 ms. A wait of 300 seconds in all is dropped, and 301 is
    /// kept.
    /// </summary>
    [Theory]
    [InlineData(RudidLocalPNType.HEALTH_FULL, Hour, "1:3600000")]
    [InlineData(RudidLocalPNType.HEALTH_FULL, 300, "")]    // too soon: the player has just left
    [InlineData(RudidLocalPNType.HEALTH_FULL, 301, "1:301000")]
    [InlineData(RudidLocalPNType.DAILY_REWARD_PN, 0, "2:86400000")]
    public void A_reminder_waits_for_the_hours_of_its_table_and_some_seconds(RudidLocalPNType type, int seconds, string waiting)
    {
        LocalPNManager.ScheduleLocalPushNotifications(type, addTimeInSec: seconds);
        Assert.Equal(waiting, Waiting);
    }

    [Fact]
    public void Clearing_all_reminders_keeps_those_that_are_not_cancelable()
    {
        LocalPNManager.ScheduleLocalPushNotifications(RudidLocalPNType.DAILY_REWARD_PN);
        LocalPNManager.ScheduleLocalPushNotifications(RudidLocalPNType.INCOMPLETE_MISSION_PN, "Sadir");
        Assert.Contains("Sadir", Reminders.Waiting[1].message);
        LocalPNManager.ScheduleLocalPushNotifications(RudidLocalPNType.GENERIC_PN, clearAll: true);
        // Id 2 is the daily reward, which stays; the reminder about "Sadir" is gone, and 10 is the
        // generic one that the clearing call itself adds.
        Assert.Equal([2, 10], Reminders.Waiting.Select(note => note.pnid));
    }

    [Fact]
    public void Waiting_reminders_change_their_language_with_the_player()
    {
        LocalPNManager.ScheduleLocalPushNotifications(RudidLocalPNType.DAILY_REWARD_PN, imagePath: "gift");
        var due = Reminders.Waiting.Single().due;
        // The first reminder has to come back from storage, with what is needed to translate it
        // again.
        Restart();
        LocalPNManager.ScheduleLocalPushNotifications(RudidLocalPNType.INCOMPLETE_MISSION_PN, "Label_DailyMission");
        LocalizationPlatform.SelectLanguage(StaticDataFinder.GetAllLocalisationBibles().FindIndex(language => language.pk == "German"));
        // The argument is translated too: "Label_DailyMission" becomes "Tagesmission" inside the
        // German sentence.
        Assert.Equal([LocalizationPlatform.GetTranslatedText("PN_DailyReward"), LocalizationPlatform.FormatText("PN_Unfinished", "Tagesmission")],
            Reminders.Waiting.Select(note => note.message));
        Assert.Equal("gift", Reminders.Waiting[0].picture);
        // A new language changes only the text, not the moment at which the reminder is due.
        Assert.Equal(due, Reminders.Waiting[0].due, TimeSpan.FromSeconds(1));
    }

    [Fact]
    public void No_reminder_is_scheduled_before_there_are_texts()
    {
        // A second game, begun without the static data, has no texts yet.
        using var game = new Game();
        Begin();
        LocalPNManager.ScheduleLocalPushNotifications(RudidLocalPNType.GENERIC_PN, clearAll: true);
        Assert.Empty(Reminders.Waiting);
        // The static data holds the languages, so it is loaded before the localization.
        StaticDataManager.InitFromGenericDTO(LoadGameStaticData.RetrieveGameStaticData("gameData.json"));
        LocalizationPlatform.LoadLocalization();
        LocalPNManager.ScheduleLocalPushNotifications(RudidLocalPNType.GENERIC_PN, clearAll: true);
        Assert.DoesNotContain("]", Reminders.Waiting.Single().message);   // a key without a text
    }

    [Fact]
    public void A_repair_moves_its_reminder()
    {
        RudidRepairController.Init();
        player.Game.Run(0.1f);
        // Damage schedules the reminder with id 1, that of HEALTH_FULL; the instant repair below
        // removes it, as nothing is left to wait for.
        RudidRepairController.Instance.AddOrUpdateRudidHealthData("DZ1", 1);
        Assert.StartsWith("1:", Waiting);
        RudidRepairController.Find("DZ1")!.InstantRepair();
        Assert.Equal("", Waiting);
    }

    [Fact]
    public void The_system_shows_a_reminder_once_while_the_window_is_minimised()
    {
        var desktop = new Desktop();
        player.Game.Window.Notifications = desktop;
        player.Game.PauseWhileMinimised(isMinimised: true);
        AddReminder("due", TimeSpan.Zero);
        AddReminder("later", TimeSpan.FromHours(1));
        // This call shows "due", and the next must not show it again; "later" has an hour to go.
        player.Game.PauseWhileMinimised(isMinimised: true);
        player.Game.PauseWhileMinimised(isMinimised: true);
        Assert.Equal(["due"], desktop.ShownTexts);
        // Opening the window takes the shown reminder away, and it doesn't count as missed
        // afterwards.
        player.Game.PauseWhileMinimised(isMinimised: false);
        Assert.Empty(desktop.ShownTexts);
        Assert.Empty(GetMissedReminders());
    }

    [Fact]
    public void A_reminder_that_fell_due_while_the_game_was_closed_is_shown_at_the_next_start_only()
    {
        AddReminder("seen", TimeSpan.Zero);
        // Two seconds of play let "seen" fall due before the restart, so it isn't reported as
        // missed.
        player.Game.Run(2);   // it falls due while the player plays
        AddReminder("due", TimeSpan.FromMilliseconds(40));
        AddReminder("later", TimeSpan.FromHours(1));
        // Sleeps past the 40 ms without running the game, so "due" falls due while nobody plays.
        Thread.Sleep(50);
        Restart();
        Assert.Equal(["due"], GetMissedReminders());
        // The first report used the reminder up; only "later" is left.
        Restart();
        Assert.Empty(GetMissedReminders());
        Assert.Equal(["later"], Reminders.Waiting.Select(note => note.message));
    }

    [Fact]
    public void A_clock_that_was_set_back_keeps_nobody_waiting_for_longer()
    {
        // A delay of one hour that is due in 30 days is what remains when the clock is set back.
        // At the start the due time is cut to one delay from now.
        Reminders.Add(new() { pnid = 1, delay = Hour * 1000, due = DateTime.UtcNow.AddDays(30) });
        Restart();
        Assert.InRange(Reminders.Waiting.Single().due, DateTime.UtcNow.AddMinutes(59), DateTime.UtcNow.AddMinutes(60));
    }
}
