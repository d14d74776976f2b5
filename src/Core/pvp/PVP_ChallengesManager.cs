namespace Kestrova;

/// The challenges of a match against others.
public sealed class PVP_ChallengesManager
{
    static readonly PerGame<PVP_ChallengesManager> self = new();

    public static PVP_ChallengesManager Self => self.Value;

    /// The match's mission, and the number from which all players draw the same challenges.
    public string MissionKey = "";
    public int MissionSeed;

    /// Whole seconds.
    public int MissionDuration;

    public int NumberOfChallenges => 0;
    public PVP_MultiplayerData MultiplayerData { get; } = new();

    public static void InitializeSelf() { }
    public static void ClearSelf() { }

    public void SetPvpChallengsData(string missionKey, int seed) { }

    public List<WeaponType>? GetWeapons(string challengePk) => null;
    public List<PVP_WaveSpwanInfo>? GetWaveInfoForChallenge(string challengePk) => null;
    public bool IsClearAllUnits(string challengePk) => false;
}
