namespace Kestrova;

/// <summary>The mission of the day, as it is saved.</summary>
public sealed class DailyMissionSaveData
{
    /// <summary>Start of the day in seconds since 1970. After a victory the next mission's day is still to come.</summary>
    public double m_startTimeInSecond;

    /// <summary>Length of the day.</summary>
    public double m_durationInSecond;

    /// <summary>Key of a mission of the campaign; empty for none.</summary>
    public string m_currentMissionPK = "";

    /// <summary>Key of a mission of the campaign; empty for none.</summary>
    public string m_previousMissionPK = "";

    /// <summary>Always 1: other versions of the game tell finished missions by it.</summary>
    public int m_missionState = 1;

    /// <summary>Whether the mission's day is to come, has begun or is over, at the time of the save. Nothing reads it.</summary>
    public TimerState state;

    public int GoldRewardQuantity;
    public int CashRewardQuantity;

    /// <summary>The number of attempts that are left.</summary>
    public int m_noOfAttempts;

    public int m_noOfTotlaAttempts;

    /// <summary>The reward for a victory, despite the name.</summary>
    public PurchaseCost Price = new();
}
