/*
 * Checks how a seed decides a match's challenges. Draw sets up the match anew for a seed and
 * returns the drawn keys in order, so that drawings can be compared as text. One test fixes the
 * exact results for a small catalogue, the other measures the variety over many seeds.
 */
namespace Kestrova.Tests;

/// Which challenges a match has.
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
        string[] pool = ["E1", "E2", "E3", "E4", "M1", "M2", "M3", "H1", "H2"];
        // A key's first letter gives its difficulty, so the drawn text shows that too: "M2 E2 H2
        // E3" is one MID, one HARD and two EASY, as the event asks, in shuffled order.
        var names = new Dictionary<char, string> { ['E'] = "EASY", ['M'] = "MID", ['H'] = "HARD" };
        using var catalogue = new Catalogue(new()
        {
            ["PvpChallenges"] = Rows(pk => $$"""{"pk":"{{pk}}","Difficulty":"{{names[pk[0]]}}"}"""),
            ["achievement"] = Rows(pk => $$"""{"pk":"{{pk}}","type":"Challenge","event_conditions":["{{pk}}"]}"""),
            ["eventcondition"] = Rows(pk => $$"""{"pk":"{{pk}}","stat_key":"EnemiesKilled","operators":">=","target":1,"time_threshold":"60","is_time_countdown":true}"""),
            ["PvpEventData_BRONZE"] = """
                [{"MissionPK":"M","MissionDuration":180,"NoofChallenges":4,"UseChallengePool":true,"ChallengeDifficultyScope":"PER_CHALLENGE","ChallengeDifficulty":["EASY","MID","HARD","EASY"]}]
                """,
        });
        PersistentDataManager.LoadPlayerData("", "");
        Assert.Equal(["M2 E2 H2 E3", "E4 H1 E2 M2", "E1 E2 M1 H1"], new[] { 12345, 42, 0 }.Select(Draw));
        // The event's MissionDuration of 180 gives way to the sum of the four time thresholds.
        Assert.Equal(4 * 60, PVP_ChallengesManager.Self.MissionDuration);   // as long as all of them may take

        string Rows(Func<string, string> row) => $"[{string.Join(',', pool.Select(row))}]";
    }

    /// Lists of the same length are always shuffled alike.
    [Fact]
    public void Matches_are_hardly_ever_alike()
    {
        using var player = new NewPlayer();
        // Seeds 1000 to 1099 must give at least 81 different drawings, which leaves room for some
        // chance repeats.
        Assert.True(Enumerable.Range(1000, 100).Select(Draw).Distinct().Count() > 80);
    }
}
