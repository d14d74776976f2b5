namespace Kestrova;

/// <summary>A challenge of a match. The lists from <see cref="UnitType"/> on hold one entry a wave; times are in seconds.</summary>
public sealed class PvpChallengesJsonData : RudidGameData
{
    public int OrderId;

    /// <summary>Whether the challenge's units are removed when the next challenge begins. Not a task for the player.</summary>
    public bool IsClearAllUnits;

    public string Difficulty = "";

    /// <summary>The weapons that the drone carries during the challenge. Empty or null where players keep their own.</summary>
    public string[]? WeaponKey;

    /// <summary>The type of each wave's units, by its name.</summary>
    public string[] UnitType = [];

    public int[] UnitCount = [];

    /// <summary>Seconds from the start of the challenge until the wave comes.</summary>
    public int[] WaveStartTime = [];

    public int[] LoopInterval = [];
    public bool[] ISLoop = [];
    public bool[] ConcentratedSpawning = [];
    public bool[] MaintainFixedEnemyCount = [];
    public string model = RudidStaticDataMap.PVPCHALLENGSKEY;

    public PvpChallengesJsonData() => ModelType = model;
}
