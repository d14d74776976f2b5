namespace Kestrova;

/// A challenge of a match. The lists hold one entry a wave.
public sealed class PvpChallengesJsonData : RudidGameData
{
    public int OrderId;
    public bool IsClearAllUnits;
    public string Difficulty = "";
    public string[]? WeaponKey;
    public string[] UnitType = [];
    public int[] UnitCount = [], WaveStartTime = [], LoopInterval = [];
    public bool[] ISLoop = [], ConcentratedSpawning = [], MaintainFixedEnemyCount = [];
    public string model = RudidStaticDataMap.PVPCHALLENGSKEY;

    public PvpChallengesJsonData() => ModelType = model;
}
