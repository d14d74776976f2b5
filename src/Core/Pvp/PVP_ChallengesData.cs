namespace Kestrova;

/// <summary>A challenge that can come up in a match. The achievement with its key says what to do.</summary>
public sealed class PVP_ChallengesData : StaticRecord, IStaticJsonGameData
{
    /// <summary>Nothing reads it.</summary>
    public int OrderID;

    /// <summary>Whether the challenge's units are removed when the next challenge begins. Not a task for the player.</summary>
    public bool IsClearAllUnits;

    public CHALLENGE_DIFFICULTY Difficulty;

    /// <summary>The weapons that the drone carries during the challenge. Empty or null where players keep their own.</summary>
    public List<WeaponType>? WeaponEnumList { get; private set; }
    public List<PVP_WaveSpwanInfo> PVP_WaveSpwanList { get; private set; } = [];

    /// <summary>Set while the challenge is part of a match.</summary>
    public AnalystScript? ChallengeAnalyst { get; private set; }
    public AchievementStaticData? AchievementData { get; private set; }

    /// <summary>What to do, in words.</summary>
    public string GoalText => LocalizationPlatform.FormatText($"{AchievementData?.name}_Goal", $"{AchievementData?.primaryEventCondition?.target}");

    protected override string RecordIdPrefix => "PvpStatic_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (PvpChallengesJsonData)data;
        pk = row.pk;
        OrderID = row.OrderId;
        IsClearAllUnits = row.IsClearAllUnits;
        Difficulty = Utility.ParseEnum(CHALLENGE_DIFFICULTY.EASY, row.Difficulty);
        WeaponEnumList = row.WeaponKey?.Select(weapon => Utility.ParseEnum(WeaponType.None, weapon)).Where(weapon => weapon != WeaponType.None).ToList();
        PVP_WaveSpwanList = [.. row.UnitType.Select((unit, index) => CreateWave(row, Utility.ParseEnum(UnitType.None, unit), index))];
    }

    static PVP_WaveSpwanInfo CreateWave(PvpChallengesJsonData row, UnitType unit, int index)
    {
        if (unit == UnitType.None)
            return new();

        return new()
        {
            m_unityType = unit,
            m_count = row.UnitCount.ElementAtOrDefault(index),
            m_waveStartTime = row.WaveStartTime.ElementAtOrDefault(index),
            m_isLooping = row.ISLoop.ElementAtOrDefault(index),
            m_LoopIntervel = row.LoopInterval.ElementAtOrDefault(index),
            m_MaintainFixedEnemyCount = row.MaintainFixedEnemyCount.ElementAtOrDefault(index),
            m_ConcentratedSpawning = row.ConcentratedSpawning.ElementAtOrDefault(index),
        };
    }

    /// <summary>Prepares the challenge for a match, which begins and ends it. False when no achievement says what to do in it.</summary>
    public bool SetAnalyst()
    {
        AchievementData = StaticDataFinder.GetAchievementFromPK(pk);
        if (AchievementData is not { } record)
            return false;

        record.m_ActivateContext = ActivationContext.CustomStart;
        record.m_DeactivateContext = ActivationContext.CustomEnd;
        ChallengeAnalyst = new();
        ChallengeAnalyst.Init(record, loadProgress: false);
        ChallengeAnalyst.ResetEventConditions(true);
        ChallengeAnalyst.m_Active = false;
        return true;
    }

    public void CleraData()
    {
        ChallengeAnalyst = null;
        AchievementData = null;
    }
}
