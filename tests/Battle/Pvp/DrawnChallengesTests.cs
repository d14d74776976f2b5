/*
 * Checks that a seed alone decides which challenges a match gets, and what a room may set. Draw
 * hands a template and a seed to the shared challenge manager and reads back the keys in order.
 * The manager belongs to the current game, so each test creates a game or player first.
 */
namespace Kestrova.Tests;

/// <summary>The challenges that a match draws by its seed.</summary>
public class DrawnChallengesTests
{
    static string Draw(int seed)
    {
        PVP_ChallengesManager.Self.SetPvpChallengsData("PVP_Templet1", seed);
        return string.Join(' ', PVP_ChallengesManager.Self.missionChallengeList.Select(challenge => challenge.pk));
    }

    [Fact]
    public void All_players_get_the_same_from_the_same_seed()
    {
        using var customGame = new CustomDataGame(new(ScriptedPlayer.CreateMatchFiles("EASY", "MID", "HARD", "EASY"))
        {
            ["eventcondition"] = ScriptedPlayer.Rows(pk =>
                $$"""{"pk":"{{pk}}","stat_key":"EnemiesKilled","operators":">=","target":1,"time_threshold":"60","is_time_countdown":true}"""),
        });
        PersistentDataManager.LoadPlayerData("", "");
        // Each draw has two easy challenges, one middle and one hard, as the template lists them.
        // The exact keys are fixed here because players' games must agree on them.
        Assert.Equal(["M2 E2 H2 E3", "E4 H1 E2 M2", "E1 E2 M1 H1"], new[] { 12345, 42, 0 }.Select(Draw));
        // Four challenges of 60 seconds each.
        Assert.Equal(4 * 60, PVP_ChallengesManager.Self.MissionDuration);   // enough for all challenges of a match
    }

    /// <summary>Lists of the same length are shuffled alike, so matches differ only if the lists' lengths do.</summary>
    [Fact]
    public void Matches_are_hardly_ever_alike()
    {
        using var player = new NewPlayer();
        Assert.True(Enumerable.Range(1000, 100).Select(Draw).Distinct().Count() > 80);
    }

    [Theory, InlineData("PVP_Templet1"), InlineData("Challenge_T1_C1"), InlineData("nowhere")]
    public void A_room_sets_the_challenge_count_and_the_seed_but_cannot_choose_a_campaign_mission(string mission)
    {
        using var player = new NewPlayer();
        var match = PVP_ChallengesManager.Self.MultiplayerData;
        // The count and the seed survive the way through the room's data, but each of the three
        // mission names ends up as PVP_Templet1.
        match.UpdateMatchData(new() { [PVP_MatchData.Key] = new PVP_MatchData(mission, challenges: 3, seed: 42).Serialize() });
        Assert.Equal(new("PVP_Templet1", challenges: 3, seed: 42), match.MatchData);
    }
}
