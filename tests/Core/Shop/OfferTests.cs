/*
 * Checks when offers come up, how long they run and which bundle is drawn for the loadout screen.
 * Each test works on a fresh player. SetTerms changes the conditions of a bundle in the static
 * data and initializes the manager again, after which the tests ask for a starter pack, show it
 * and move the server clock. The bundles that reached the player are collected in shown, which
 * outlives a restart of the game within a test.
 */
namespace Kestrova.Tests;

public sealed class OfferTests : IDisposable
{
    const int Hour = 3600;

    readonly NewPlayer player = new();
    readonly List<string> shown = [];

    public OfferTests() => Enter();
    public void Dispose() => player.Dispose();

    /// <summary>
    /// Needed again after each restart, as the listener is gone by then. Without a listener an
    /// offer does not start.
    /// </summary>
    void Enter()
    {
        OfferManager.OnShowOffer.Add(bundle => shown.Add(bundle.pk));
        OfferManager.Instance.Initialize();
    }

    /// <summary>
    /// Initialize must follow the change, because the manager takes the terms in there. A restart
    /// loses the terms, so they have to be set anew.
    /// </summary>
    static void SetTerms(string pk, string minutes, string trigger)
    {
        var terms = StaticDataFinder.GetContentBundle(pk)!.paramConfig!;
        terms.ActiveDuration = minutes;
        terms.TriggerCondition = trigger;
        OfferManager.Instance.Initialize();
    }

    /// <summary>
    /// The clock is set to an absolute time in milliseconds, counted from the current server time,
    /// so several calls add up.
    /// </summary>
    static void AdvanceClock(int seconds) =>
        HVTimer.Instance.SetServerTimeInMillis((long)((ServerTime.RealTime + seconds) * 1000), shouldForceUpdate: true);

    static OfferItem GetOffer(string pk) => OfferManager.Instance.offerItems.Find(offer => offer.ID == pk)!;

    static string Running => OfferManager.Instance.GetRunningOffer()?.ID ?? "";

    /// <summary>
    /// Conditions are parted by | and the values of one condition by a semicolon. In the second
    /// case case and spaces do not matter, the empty end is skipped, and 0 fits a player without a
    /// rank although 3 does not. LEVEL_UP without a value and the number 0x7 do not count.
    /// </summary>
    [Theory]
    [InlineData("PLACEMENT:FTUE_END", true)]
    [InlineData("level_up: 3 ; 0|", true)]
    [InlineData("PLACEMENT:HOME_SCREEN|SESSION_COUNT:7", true)]
    [InlineData("INSTALL_DATE:7|LEVEL_UP:1|SESSION_COUNT:0x7", false)]
    [InlineData("LEVEL_UP|MISSION_UNLOCK:Challenge_T1_C4|NONE:0", false)]
    [InlineData("", false)]
    public void An_offer_comes_up_when_its_moment_has_come(string trigger, bool isShown)
    {
        player.Save.SessionCount = 7;   // the player has started the game seven times, and has no rank yet
        SetTerms("starter_hail", "60", trigger);
        Assert.Equal(isShown ? "starter_hail" : null, OfferManager.Instance.GetStarterPack()?.ID);
        // An unlocked mission is asked for separately: the condition holds for this mission
        // although it brings up no starter pack.
        Assert.Equal(trigger.Contains("C4") ? "starter_hail" : null,
            OfferManager.Instance.GetMissionUnlock_offerPack(StaticDataFinder.GetMission("Challenge_T1_C4")!)?.ID);
    }

    [Fact]
    public void An_offer_runs_as_long_as_it_says_and_comes_no_second_time_in_a_row()
    {
        SetTerms("starter_hail", "4320", "LEVEL_UP:0");
        OfferManager.Instance.ShowOfferPack(OfferManager.Instance.GetStarterPack()!);
        // Showing a running offer again must change nothing; the single entry in shown proves it
        // further down.
        OfferManager.Instance.ShowOfferPack(GetOffer("starter_hail"));
        Assert.Equal("starter_hail", Running);
        // Null because this offer was the last one shown, not because one is running: at the end
        // the same call gives an offer while another runs.
        Assert.Null(OfferManager.Instance.GetStarterPack());
        // 4320 minutes are 72 hours, so the reminders come at half time and 24 hours before the
        // end.
        Assert.Equal([36, 48], GetOffer("starter_hail").GetReminders().Select(reminder => (int)Math.Round(reminder.Seconds / (double)Hour)));

        // 40 of the 72 hours have passed, so the offer must survive the restart without being
        // shown a second time.
        AdvanceClock(40 * Hour);
        player.CrashAndRestart();
        Enter();
        SetTerms("starter_hail", "4320", "LEVEL_UP:0");
        Assert.Equal("starter_hail", Running);
        Assert.Single(shown);

        // Now 112 hours have passed in all, and the offer is over. Its condition still holds, but
        // it may not follow itself.
        AdvanceClock(72 * Hour);
        Assert.Equal("", Running);
        OfferManager.Instance.Initialize();
        Assert.Null(OfferManager.Instance.GetStarterPack());
        SetTerms("starter_halberd", "60", "LEVEL_UP:0");
        OfferManager.Instance.ShowOfferPack(OfferManager.Instance.GetStarterPack()!);
        Assert.Equal(["starter_hail", "starter_halberd"], shown);
        // With another offer in between, the first one may come again.
        Assert.Equal("starter_hail", OfferManager.Instance.GetStarterPack()!.ID);
    }

    [Fact]
    public void What_was_bought_or_cannot_be_shown_is_not_offered()
    {
        SetTerms("starter_hail", "60", "LEVEL_UP:0");
        // With nobody to show it, the offer must not start, or its time would run out unseen.
        OfferManager.OnShowOffer.ReplaceAll(null);
        GetOffer("starter_hail").ShowStarterPack();
        Assert.Equal("", Running);
        OfferManager.OnShowOffer.Add(bundle => shown.Add(bundle.pk));
        // From here on there is a listener again, so it is the ownership of the bundle that holds
        // the offer back.
        PersistentDataManager.GiveContentBundle(StaticDataFinder.GetContentBundle("starter_hail")!, _isRestore: true);
        GetOffer("starter_hail").ShowStarterPack();
        Assert.Equal("", Running);
        Assert.Empty(shown);
    }

    /// <summary>
    /// If the chances make less than 100, the rest goes to the first bundle: 10 and 20 leave 70, so
    /// kit_guard gets 80. The bundle the player owns drops out before that, which lifts kit_guard
    /// from 40 to 100. In the last case kit_guard is not in the list at all.
    /// </summary>
    [Theory]
    [InlineData("kit_guard-60;kit_strike-40", 60)]
    [InlineData("kit_guard-10;kit_strike-20", 80)]
    [InlineData("starter_hail-60 ; kit_guard-40", 100)]
    [InlineData("starter_hail-100;kit_strike", 0)]
    public void Bundles_are_drawn_by_their_chances(string list, int percent)
    {
        PersistentDataManager.GiveContentBundle(StaticDataFinder.GetContentBundle("starter_hail")!, _isRestore: true);
        var guards = Enumerable.Range(0, 1000).Count(_ => LoadoutScreenOfferManager.GetOfferID(LoadoutScreenOfferManager.GetOfferList(list)) == "kit_guard");
        // 1000 draws divided by 10 are percent. Five points to either side are more than chance is
        // likely to use up.
        Assert.InRange(guards / 10.0, percent - 5, percent + 5);
    }
}
