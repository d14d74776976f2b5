/*
 * Checks how victories, defeats and experience move a player through the campaign, by calling the
 * static PersistentDataManager and reading the results from the player's save. xUnit builds a new
 * instance of the class for each test case, so each case starts with its own NewPlayer and Dispose
 * ends it. Win records a victory and Status reads back what it did to a mission. Where a test
 * calls player.Restart, the checks after it look at the save as it was loaded again.
 */
namespace Kestrova.Tests;

public sealed class CampaignTests : IDisposable
{
    readonly NewPlayer player = new();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The objective's key is derived from the mission, so a second Win for the same mission
    /// repeats a known objective instead of adding a new one.
    /// </summary>
    static void Win(string mission) => PersistentDataManager.AddCompletedObjective(mission,
        new() { m_pk = $"objective_{mission}", m_completionState = CompletionState.recentlyComplete }, forceAdd: false);

    /// <summary>
    /// Null means that the save has no entry for the mission, which is not the same as an entry
    /// that is Locked.
    /// </summary>
    EStoryProgress? Status(string mission) => player.Save.GetStoryEvent(mission)?.status;

    [Fact]
    public void A_victory_opens_the_next_mission_and_leads_a_new_player_home()
    {
        Win("Challenge_T1_C1");
        player.Restart();
        Assert.Equal(EStoryProgress.JustCompleted, Status("Challenge_T1_C1"));
        Assert.Equal(EStoryProgress.JustUnlocked, Status("Challenge_T1_C2"));
        Assert.Equal(eFTUE_SAVE_STATE.ImminentThreat, player.Save.FtueSaveState);

        Win("Challenge_T1_C1");   // won before, so nothing new opens
        Assert.Equal(EStoryProgress.JustUnlocked, Status("Challenge_T1_C2"));
        // JustCompleted lasts until this call turns it into Completed. Recording the objective
        // again did not do that.
        PersistentDataManager.SetMissionEventCompleted("Challenge_T1_C1", isInGame: false);
        Assert.Equal(EStoryProgress.Completed, Status("Challenge_T1_C1"));

        var campaign = StaticDataFinder.GetAllMissions(GameMode.ChallengMode);
        // Only the first mission is completed here, so the campaign as a whole must still count as
        // open. The loop below then completes the rest.
        Assert.False(PersistentDataManager.ISCampaignComplete(campaign));
        Assert.Equal(GameMode.ChallengMode, PersistentDataManager.CampaignMissionMode);
        campaign.ForEach(mission => PersistentDataManager.SetMissionEventCompleted(mission.pk, isInGame: true));
        Assert.True(PersistentDataManager.ISCampaignComplete(campaign));
    }

    [Fact]
    public void A_save_opens_what_its_victories_open_by_now_and_closes_nothing()
    {
        Win("Challenge_T1_C5");
        // The next three lines build a save that doesn't fit its victories: one mission has lost
        // its entry, one is Locked although the mission before it is won, and one is open without
        // a victory that leads to it.
        player.Save.storyEvents.RemoveAll(mission => mission.pk == "Story_T1_M2");
        player.Save.GetStoryEvent("Challenge_T1_C6")!.status = EStoryProgress.Locked;
        player.Save.storyEvents.Add(new("Story_T1_M5") { status = EStoryProgress.Unlocked });
        // The entries were changed directly and not through PersistentDataManager, so they have to
        // be saved before the restart can load them.
        PersistentDataManager.SavePlayerData();
        player.Restart();
        Assert.Equal(EStoryProgress.JustUnlocked, Status("Story_T1_M2"));
        Assert.Equal(EStoryProgress.JustUnlocked, Status("Challenge_T1_C6"));
        Assert.Equal(EStoryProgress.Unlocked, Status("Story_T1_M5"));
        Assert.Null(Status("Story_T1_M3"));
    }

    [Fact]
    public void Results_are_shown_once()
    {
        Win("Challenge_T1_C1");
        Assert.Single(PersistentDataManager.GetRecentlyCompletedObjectivesForAMission("Challenge_T1_C1")!);
        PersistentDataManager.UpdateRecentlyCompletedObjectivesToCompletedObjectives("Challenge_T1_C1");
        Assert.Empty(PersistentDataManager.GetRecentlyCompletedObjectivesForAMission("Challenge_T1_C1")!);
        Assert.True(PersistentDataManager.IsCompletedObjective("Challenge_T1_C1", "objective_Challenge_T1_C1"));
    }

    [Theory]
    [InlineData(MissionState.Failed_RudidKilled, 2, 1)]
    [InlineData(MissionState.InProgress, 1, 1)]
    [InlineData(MissionState.Completed_Survival, 0, 2)]
    public void Defeats_count_until_the_next_victory(MissionState end, int attempts, int victories)
    {
        // Each case begins with a victory and a defeat, which leaves one attempt and one win.
        // Another defeat then gives 2 and 1, InProgress changes neither number, and a victory of
        // another kind sets the attempts back to 0 and counts as the second win.
        foreach (var state in new[] { MissionState.Completed, MissionState.Failed_RudidKilled, end })
            PersistentDataManager.SetMissionAttempts(state);

        Assert.Equal(attempts, player.Save.selectedMission!.attempts);
        Assert.Equal(victories, player.Save.selectedMission.noOfWins);
    }

    [Fact]
    public void Story_and_challenges_share_their_highest_tier()
    {
        HVPluginsManager.Initialize();
        PersistentDataManager.SetMissionEventCompleted("Challenge_T1_C14", isInGame: true);
        PersistentDataManager.SetCurrentMission("Challenge_T2_C1");   // only selected, not won
        // The tier is raised for challenges only, yet MaxStoryTier below must be 2 as well.
        player.Save.GetModeSpecificData(GameMode.ChallengMode).CurrentTier = eCampaignType.Tier_2;
        PersistentDataManager.SetMaxMissionCompletedData();   // raises the player's highest tier
        // The reminder has to name the mission that was won last, not the one that is merely
        // selected.
        var won = LocalizationPlatform.GetTranslatedText(StaticDataFinder.GetMission("Challenge_T1_C14")!.nameKey);
        Assert.StartsWith(won, Assert.Single(Reminders.Waiting).message);
        Assert.Equal(2, PersistentDataManager.MaxStoryTier);
        Assert.Equal(eFTUE_SAVE_STATE.Tier_Unlock, player.Save.FtueSaveState);
    }

    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(89.9f, 0, 1)]
    [InlineData(90, 1, 2)]
    [InlineData(10_569, 19, 19)]   // the last rank never counts as the next
    [InlineData(99_999, 20, 20)]
    public void Experience_gives_ranks(float experience, int level, int next)
    {
        PersistentDataManager.AdjustExperiencePoints(experience);
        // A negative amount must not take a rank away: 90 points give rank 1, and it stays 1
        // although fewer than 90 points would give 0.
        PersistentDataManager.AdjustExperiencePoints(-50);
        Assert.Equal(level, PersistentDataManager.GetPlayerLevel());
        Assert.Equal(next, PersistentDataManager.NetxRankData()!.levelAsInt);
    }
}
