using System.Text.Json;

namespace Kestrova;

/// <summary>How a mission went, for the program that had it played.</summary>
public sealed class MissionReport
{
    public string Mission { get; }
    public string EndState { get; }
    public float MissionSeconds { get; }
    public int Score { get; }
    public IReadOnlyDictionary<string, int> Kills { get; }
    public float DamageTaken { get; }

    /// <summary>Damage that the drone could have taken.</summary>
    public float Armour { get; }
    public int Shots { get; }
    public int Hits { get; }

    /// <summary>Units of the player's side that died.</summary>
    public int AlliesLost { get; }

    public BattleStatistics Statistics { get; }

    /// <summary>Equal for two games in which the same happened.</summary>
    public string StateHash { get; }

    internal MissionReport(MissionState end, IDictionary<string, int> kills, float armour, float damageTaken, BattleStatistics statistics)
    {
        Mission = MissionManagerScript.Instance?.sceneName ?? "";
        EndState = $"{end}";
        MissionSeconds = MathF.Round(MissionManagerScript.MissionTime, 2);
        Kills = kills.ToDictionary();
        Armour = armour;
        DamageTaken = damageTaken;
        Statistics = statistics;
        Score = Stat("MissionScore");
        Shots = Stat("FiredAny");
        Hits = Stat("HitsWithAny");
        AlliesLost = Stat("AlliesKilled");
        StateHash = BattlefieldHash.Compute();
    }

    static int Stat(string name) => (int)StatManagerScript.GetStat(name);

    /// <summary>The report on one line. <paramref name="wallSeconds"/> is the real time that the mission took.</summary>
    public string ToJson(double wallSeconds) => JsonSerializer.Serialize(new
    {
        mission = Mission, endState = EndState, missionSeconds = MissionSeconds, score = Score, kills = Kills,
        damageTaken = DamageTaken, shots = Shots, hits = Hits, wallSeconds = Math.Round(wallSeconds, 2), stateHash = StateHash,
        quiet = Statistics.TimeShareWithoutEnemies, longestQuiet = Statistics.MaxSecondsWithoutEnemies,
        inSight = Statistics.AverageUnitsInSight, mostInSight = Statistics.MaxUnitsInSight,
        appeared = Statistics.EnemiesFromNowhere, thirds = Statistics.EnemiesByThird,
        storm = Statistics.HighTensionShare, lateStorm = Statistics.LateHighTensionShare, hurt = DamageTaken, lost = AlliesLost,
    });
}
