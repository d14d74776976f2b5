namespace Kestrova;

/// <summary>A challenge of a match. The lists hold one entry a wave.</summary>
public sealed class PvpChallengesJsonData : RudidGameData
{
    public int OrderId;
    public bool IsClearAllUnits;
    public string Difficulty = "";
    public string[]? WeaponKey;
    public string[] UnitType = [];
    public int[] UnitCount = [];
    public int[] WaveStartTime = [];
    public int[] LoopInterval = [];
    public bool[] ISLoop = [];
    public bool[] ConcentratedSpawning = [];
    public bool[] MaintainFixedEnemyCount = [];
    public string model = RudidStaticDataMap.PVPCHALLENGSKEY;

    public PvpChallengesJsonData() => ModelType = model;
}
