namespace Kestrova;

/// The mission of the day, as it is saved.
public sealed class DailyMissionSaveData
{
    /// Start of the day in seconds since 1970, and its length in seconds. After a victory the next mission's day is still to come.
    public double m_startTimeInSecond, m_durationInSecond;

    /// Keys of missions of the campaign; empty for none.
    public string m_currentMissionPK = "", m_previousMissionPK = "";

    /// Always 1: other versions of the game tell finished missions by it.
    public int m_missionState = 1;

    public TimerState state;
    public int GoldRewardQuantity, CashRewardQuantity;

    /// Attempts that are left, and all.
    public int m_noOfAttempts, m_noOfTotlaAttempts;

    /// The reward, despite the name.
    public PurchaseCost Price = new();
}
