namespace Kestrova;

/// The mission of the day, as it is saved.
public sealed class DailyMissionSaveData
{
    /// What it pays.
    public PurchaseCost Price = new();
    public int CashRewardQuantity, GoldRewardQuantity;

    /// Those that are left, and all.
    public int m_noOfAttempts, m_noOfTotlaAttempts;
}
