namespace Kestrova;

/// Rewards for coming back every day.
public sealed class HV_DailyReward : LastingManager<HV_DailyReward>
{
    public void Initilize() { }
}
