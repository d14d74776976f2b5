namespace Kestrova;

/// <summary>The mission of the day, as it is saved.</summary>
public sealed class DailyMissionSaveData
{
    /// <summary>Start of the day in seconds since 1970, and its length in seconds. After a victory the next mission's day is still to come.</summary>
    public double m_startTimeInSecond, m_durationInSecond;

    /// <summary>Keys of missions of the campaign; empty for none.</summary>
    public string m_currentMissionPK = "", m_previousMissionPK = "";

    /// <summary>Always 1: other versions of the game tell finished missions by it.</summary>
    public int m_missionState = 1;

    public TimerState state;
    public int GoldRewardQuantity;
    public int CashRewardQuantity;

    /// <summary>Attempts that are left, and all.</summary>
    public int m_noOfAttempts, m_noOfTotlaAttempts;

    /// <summary>The reward, despite the name.</summary>
    public PurchaseCost Price = new();
}
