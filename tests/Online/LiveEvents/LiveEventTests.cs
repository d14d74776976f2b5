/*
 * Plays live events from joining to the reward, with the local services and a clock that the tests
 * move. EventPlayer joins, flies and restarts; the tests then compare the event's score, the
 * season's score and the inbox. Moving the clock alone tells a game nothing: it notices an event's
 * end after a restart or when it asks for the time, as EndEvent makes it do. Static members such
 * as RunningEvent and Inbox show the game that was current last, which matters where a test has
 * two games.
 */
namespace Kestrova.Tests;

public sealed class LiveEventTests : IDisposable
{
    readonly LocalServices services = new();
    readonly EventPlayer ada;

    public LiveEventTests()
    {
        // Set before the player is made, because EventPlayer loads the events in its constructor.
        services.Clock.Set(new(2027, 1, 5, 12, 0, 0, TimeSpan.Zero));   // a Tuesday, in whose event the best flight counts
        ada = new(services);
    }

    public void Dispose()
    {
        ada.Dispose();
        services.Dispose();
    }

    [Fact]
    public void The_best_flight_counts_and_the_season_by_what_it_adds()
    {
        var joinedEvent = ada.Join();
        Assert.Equal("Night Freight", joinedEvent.league!.name);
        Assert.Equal(200000, joinedEvent.maxDeltaScore);
        var scores = new List<(double, double)>();
        // 700 is below the best and changes nothing; 950 adds 150 to the season's 800. 200,001 is
        // one above maxDeltaScore and isn't counted, while 200,000 just fits.
        foreach (var score in new[] { 800, 700, 950, 200_001, 200_000 })
        {
            ada.Fly(score);
            scores.Add((joinedEvent.rankScore, ada.GetSeasonScore()));
        }

        Assert.Equal([(800, 800), (800, 800), (950, 950), (950, 950), (200_000, 200_000)], scores);
        Assert.Equal(1, joinedEvent.RankedBoard!.you!.rank);
    }

    /// <summary>
    /// Closes the open popup with an answer, and throws if none is open, so callers make sure of
    /// one first.
    /// </summary>
    static void Answer(string answer = "1") => Q_StateManager.self!.CurrentActivePopup!.Get<Q_Panel>()!.ExitPanel(answer);

    static bool IsPopupOpen => Q_StateManager.self?.CurrentActivePopup != null;

    static bool IsTold(string text) => Q_StateManager.self?.CurrentActivePopup?.GetAllBelow<Text>().Any(shown => shown.Value == text) == true;

    [Fact]
    public void The_reward_comes_once_however_often_the_game_starts()
    {
        ada.Join();
        ada.Fly(199_999);
        services.Clock.Move(TimeSpan.FromDays(3));
        // No frame has run since the clock moved, so the reward can't have come yet; the restart
        // brings it.
        Assert.Empty(EventPlayer.Inbox);
        ada.Restart();
        ada.Game.Run(5);
        Assert.Equal(["2;2|0|80", "2;6|0|900"], EventPlayer.Inbox);   // 80 gold and 900 battle tokens
        ada.Restart();
        ada.Game.Run(5);
        Assert.Equal(2, EventPlayer.Inbox.Length);

        services.Clock.Move(TimeSpan.FromDays(28));   // by then the month's season has ended, too
        ada.Restart();
        ada.Game.Run(5);
        // How many rewards the season gives isn't fixed here: there must be more than the event's
        // two, and the next start must add none.
        var countWithSeason = EventPlayer.Inbox.Length;
        Assert.True(countWithSeason > 2);
        ada.Restart();
        ada.Game.Run(5);
        Assert.Equal(countWithSeason, EventPlayer.Inbox.Length);
    }

    /// <summary>
    /// Gives the running event one reward per limit, in this game's memory only, which is why it is
    /// called again after a restart. The amount equals the limit: 500 becomes the condition
    /// "score;&gt;=;500" and the reward "2;2|0|500", so the inbox shows which limit was paid.
    /// CopyFrom makes the event take over the changed league.
    /// </summary>
    static EventData AddProgressRewards(params int[] scores)
    {
        var league = EventPlayer.RunningEvent.league!;
        league.customConfigs[0]["progress_lb_tag"] = EventPlayer.RunningEvent.RankedBoard!.description;
        league.rewardConfigs.Add(new()
        {
            ["progressRewards"] = scores.Select(score => (object?)new JsonMap
            {
                ["cond"] = $"score;>=;{score}", ["rwd"] = new JsonMap { ["rwItem"] = $"2;2|0|{score}" },
            }).ToList(),
        });
        EventPlayer.RunningEvent.CopyFrom(league);
        return EventPlayer.RunningEvent;
    }

    /// <summary>After a restart the game doesn't know how far the player was, and so crosses the first limit again.</summary>
    [Fact]
    public void Progress_is_paid_once_for_each_limit()
    {
        ada.Join();
        AddProgressRewards(500, 800);
        ada.Fly(600);
        Assert.Equal(["2;2|0|500"], EventPlayer.Inbox);
        ada.Restart();
        var crossedCount = 0;
        EventData.OnProgressLimitCrossed.Add((_, limits, _, _) => crossedCount += limits.Count);
        // Loading the boards shows the restarted game a score of 600, which crosses 500 again. The
        // prize is still owed only once, so the flight of 900 adds just the one for 800.
        EventPlayer.Events.GetLeaderboards(AddProgressRewards(500, 800));
        ada.Game.Run(2);
        Assert.Equal(1, crossedCount);
        Assert.Equal("2;2|0|500", Assert.Single(PersistentDataManager.OwedPrizes).Reward);
        ada.Join();
        ada.Fly(900);
        Assert.Equal(["2;2|0|500", "2;2|0|800"], EventPlayer.Inbox.Order());
    }

    /// <summary>The mailbox isn't polled here, as it would report the event's end, too.</summary>
    [Fact]
    public void The_reward_comes_while_the_game_runs()
    {
        ada.Join();
        ada.Fly(199_999);
        HV_AsyncMultiplayer.Instance!.StopPollingNotifications();
        EndEvent();
        ada.Game.RunUntil(() => EventPlayer.Inbox.Length == 2);
    }

    [Fact]
    public void A_flight_that_nobody_answered_is_kept_and_counts_later_but_once()
    {
        ada.Join();
        ada.Fly(500);
        services.Restart(meanwhile: () =>
        {
            var result = ada.SendScore(900);
            // The answer "1" closes the popup but leaves the score unsettled, and with the
            // services still away another popup follows. Only the second answer completes the
            // submission, and the flight is then kept for later.
            ada.Game.RunUntil(() => IsPopupOpen);
            Answer();
            ada.Game.RunUntil(() => !IsPopupOpen);
            ada.Game.RunUntil(() => IsPopupOpen);
            Assert.False(result.m_bISScoreSubmitProcessComplete);
            Answer("");
            Assert.True(result.m_bISScoreSubmitProcessComplete);
        });
        // The first start delivers the kept flight, which adds 400 to the season's 500. The second
        // shows that it isn't counted again.
        for (var start = 0; start < 2; start++)
        {
            ada.Restart();
            ada.Game.Run(5);
            Assert.Equal(900, EventPlayer.RunningEvent.rankScore);
            Assert.Equal(900, ada.GetSeasonScore());
        }
    }

    [Fact]
    public void Two_games_of_one_player_both_count()
    {
        services.Clock.Set(new(2027, 1, 12, 12, 0, 0, TimeSpan.Zero));   // in this week's event all flights add up
        // The game had loaded the earlier week's events, so it restarts to get those of the new
        // date.
        ada.Restart();
        ada.Join();
        ada.Fly(500);
        using var copy = new EventPlayer(ada);
        copy.Join();
        copy.Fly(700);
        ada.Fly(900);
        // 500, 700 and 900 add up to 2100, although neither game made all three flights. The
        // copy's 100 then makes 2200.
        Assert.Equal(2100, EventPlayer.RunningEvent.rankScore);
        Assert.Equal(2100, ada.GetSeasonScore());
        copy.Fly(100);
        Assert.Equal(2200, EventPlayer.RunningEvent.rankScore);
        Assert.Equal(2200, copy.GetSeasonScore());

        // Single throws unless just one key matches; the ending taken from the folder's hash keeps
        // out a key of the same kind for another folder.
        var key = Prefs.AllKeys.Single(name => name.StartsWith("EventFlown_") && name.EndsWith(InstallationId.FolderHash[..8]));
        var older = Prefs.GetText(key);
        copy.Fly(700);
        Prefs.Set(key, older);   // as if older files had been put back
        copy.Fly(300);
        // 2200 and 700 and 300 make 3200: the flight after the old value was put back must neither
        // be taken for an earlier one nor count the 700 twice.
        Assert.Equal(3200, EventPlayer.RunningEvent.rankScore);
        Assert.Equal(3200, copy.GetSeasonScore());
    }

    [Fact]
    public void Two_games_can_enter_the_first_event_of_their_player_at_once()
    {
        using var copy = new EventPlayer(ada);
        // Both games select the event before either runs a frame, and the loop below then advances
        // them in turn, so that their requests overlap.
        foreach (var player in new[] { ada, copy })
        {
            player.Game.MakeCurrent();
            EventPlayer.Events.SelectEvent(EventPlayer.RunningEvent);
        }

        for (var frame = 0; frame < 30; frame++)
        {
            ada.Game.Run(Time.SecondsPerFrame);
            copy.Game.Run(Time.SecondsPerFrame);
        }

        copy.Fly(500);
        Assert.Empty(copy.Game.Errors);
    }

    [Fact]
    public void Events_are_found_by_their_location_and_by_whether_the_player_is_in_them()
    {
        var events = EventPlayer.Events;
        var running = EventPlayer.RunningEvent;
        Assert.Same(running, Assert.Single(events.GetNonPlayedEvents(eGameMode.RANKBASE_EVENT, 0)));
        Assert.Empty(events.GetEvents("event_nightfreight", HV_LeagueStatus.Started, bSelectedOnly: true));
        ada.Join();
        Assert.Empty(events.GetNonPlayedEvents(eGameMode.RANKBASE_EVENT, 0));
        Assert.Same(running, Assert.Single(events.GetEvents("event_nightfreight", HV_LeagueStatus.Started, bSelectedOnly: true)));
        // The location fits, but the event has started, so asking for upcoming ones finds nothing.
        Assert.Empty(events.GetEvents("event_nightfreight", HV_LeagueStatus.UpComing, bSelectedOnly: false));
    }

    [Fact]
    public void A_cleared_score_is_gone_but_what_it_brought_to_the_season_stays()
    {
        var joinedEvent = ada.Join();
        ada.Fly(900);
        var clearedBoards = new List<string>();
        EventData.OnScoreClearedSuccessEvent.Add((_, board) => clearedBoards.Add(board));
        EventData.OnScoreClearedFailureEvent.Add((_, board) => clearedBoards.Add("failed"));
        services.Restart(meanwhile: () =>
        {
            joinedEvent.ClearScore(joinedEvent.RankedBoard!);
            ada.Game.RunUntil(() => clearedBoards.Count == 1);
        });
        // The failed attempt must not block a new one, and of these two calls only one may report,
        // which leaves two entries in the list.
        joinedEvent.ClearScore(joinedEvent.RankedBoard!);
        joinedEvent.ClearScore(joinedEvent.RankedBoard!);   // ignored, as the first request is under way
        ada.Game.RunUntil(() => clearedBoards.Count > 1);
        ada.Fly(500);
        Assert.Equal(["failed", joinedEvent.ranked_lb_id], clearedBoards);
        // On the cleared board 500 counts as the new score, while the season stays at 900 and
        // doesn't rise to 1400.
        Assert.Equal(500, joinedEvent.rankScore);
        Assert.Equal(900, ada.GetSeasonScore());
    }

    /// <summary>Ends the running event, and lets the game ask for the time, by which it notices that.</summary>
    void EndEvent()
    {
        services.Clock.Move(TimeSpan.FromDays(2));
        ada.Game.WaitForCallback(done =>
        {
            // The handler is added before the time is asked for, so that the answer can't be
            // missed.
            HV_AsyncMultiplayer.OnCurrentTimeSuccessEvent.Add((_, _) => done());
            HV_AsyncMultiplayer.Instance!.GetCurrentTime(null);
        });
    }

    [Fact]
    public void A_player_who_lands_after_the_end_is_told_and_keeps_the_earlier_score()
    {
        ada.Join();
        ada.Fly(500);
        EndEvent();
        var result = ada.SendScore(900);
        // Checked without running a frame: a flight after the end is settled at once, and the
        // season below stays at 500.
        Assert.True(result.m_bISScoreSubmitProcessComplete && IsTold("Event_Over_Body"));
        Answer();
        ada.Restart();
        ada.Game.Run(5);
        Assert.NotEmpty(EventPlayer.Inbox);
        Assert.Equal(500, ada.GetSeasonScore());
    }

    [Fact]
    public void A_first_flight_that_lands_after_the_end_promises_no_prize()
    {
        ada.Join();
        EndEvent();
        ada.SendScore(900);
        // Without an earlier score the player is shown a different text from the one in the test
        // above.
        Assert.True(IsTold("Event_Over_TooLate"));
    }

    /// <summary>An event may sort players by score into buckets. The services don't know these, and keep the one that the game names.</summary>
    [Fact]
    public void A_player_who_scores_enough_moves_up_together_with_the_score()
    {
        var joinedEvent = JoinInBucket();
        var seen = new List<(string, double)>();
        // With limits at 0, 1000, 5000 and 20000, 999 stays in BASIC and 4999 reaches BRONZE. 4000
        // is no improvement and changes nothing, and 25,000 skips a bucket and lands in GOLD.
        foreach (var score in new[] { 999, 4999, 4000, 25_000 })
        {
            ada.Fly(score);
            ada.Game.Run(4);
            seen.Add((joinedEvent.selectedGroup, joinedEvent.RankedBoard!.you!.score));
        }

        Assert.Equal([("BASIC", 999), ("BRONZE", 4999), ("BRONZE", 4999), ("GOLD", 25_000)], seen);
        Assert.Equal(25_000, ada.GetSeasonScore());
    }

    static EventData JoinInBucket()
    {
        var league = EventPlayer.RunningEvent.league!;
        league.customConfigs[0]["mode"] = nameof(eGameMode.HALLOWWEEN_EVENT);
        ((JsonMap)league.customConfigs[0]["modeData"]!)["buckets"] = "0~1000~5000~20000";
        EventPlayer.RunningEvent.CopyFrom(league);
        // Looked up under its new mode, as RunningEvent searches only RANKBASE_EVENT.
        var joinedEvent = EventPlayer.Events.GetEvents(eGameMode.HALLOWWEEN_EVENT)[0];
        Assert.True(EventPlayer.Events.SelectEvent(joinedEvent, nameof(ePlayerLeaderboardBucket.BASIC)));
        return joinedEvent;
    }

    [Fact]
    public void The_place_in_a_bucket_is_asked_for_again_after_a_lost_reply()
    {
        var joinedEvent = JoinInBucket();
        ada.Fly(999);
        EndEvent();
        void Check() => joinedEvent.ProcessGroupRewards([new(joinedEvent.league!, joinedEvent.RankedBoard!.you!)], joinedEvent.RankedBoard);
        services.Restart(meanwhile: () =>
        {
            ada.Game.RunUntil(() => joinedEvent.Status == HV_LeagueStatus.Completed);
            Check();
            // The minute gives the request time to fail while the services are away, so that the
            // next Check has to send a new one.
            ada.Game.Run(60);
        });
        var isAnswered = false;
        // Other requests for scores raise this event too, so only a tag ending in the bucket's
        // name counts, and |= keeps a later answer from undoing it.
        HV_AsyncMultiplayer.OnGetGameScoresSuccessEvent.Add((_, tag) => isAnswered |= tag?.EndsWith("^~^BASIC") == true);
        Check();
        ada.Game.RunUntil(() => isAnswered);
    }
}
