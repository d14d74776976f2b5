/*
 * Checks the energy that missions cost: how it is spent, refilled over time and raised by rewards.
 * Calls go through PlayerEnergyController.Instance, and the results are read from the first pool
 * in the player's save. PlayerEnergyController.Init has to run before a test uses the controller,
 * and player.Game.Run lets game time pass so that refills can happen.
 */
namespace Kestrova.Tests;

public sealed class EnergyTests : IDisposable
{
    const int MaxEnergy = 10;
    const int RefillDuration = 480;

    readonly NewPlayer player = new();

    public void Dispose() => player.Dispose();

    static PlayerEnergyController Energy => PlayerEnergyController.Instance;
    PlayerEnergyData Pool => player.Save.m_PlayerEnergyData[0];

    [Fact]
    public void A_full_pool_begins_to_refill_when_energy_is_spent()
    {
        PlayerEnergyController.Init();
        // The pool is full during this time, so it must not count towards the first refill.
        // Otherwise the energy spent next would be back too early: after 470 of 480 seconds the
        // level is still 9, and 12 seconds later it is 10.
        player.Game.Run(RefillDuration);
        Assert.True(Energy.AttemptConsumeEnergy(GameMode.StoryMode));
        player.Game.Run(RefillDuration - 10);
        Assert.Equal(MaxEnergy - 1, Pool.m_CurrentEnergylevel);
        Assert.InRange(Energy.GetEnergyData(GameMode.StoryMode)!.WaitSec, 9, 11);
        player.Game.Run(12);
        Assert.Equal(MaxEnergy, Pool.m_CurrentEnergylevel);
    }

    /// <summary><paramref name="closedDuration"/> is in seconds. Below 0, the device's clock was set back.</summary>
    [Theory]
    [InlineData(2.5f * RefillDuration, 3, RefillDuration / 2)]
    [InlineData(100f * RefillDuration, MaxEnergy, 0)]
    [InlineData(-50f * RefillDuration, 1, RefillDuration)]
    public void Energy_comes_back_while_the_game_is_closed(float closedDuration, int level, int wait)
    {
        // The entry is added before Init, so that the controller starts from it. With 2.5 refill
        // times gone, 1 + 2 gives level 3 and half a refill, 240 seconds, remains. A very long
        // time stops at the maximum, and a clock that was set back costs at most one full wait.
        player.Save.m_PlayerEnergyData.Add(new()
        {
            m_CurrentEnergylevel = 1,
            m_LastFillTime = ServerTime.RealTime - closedDuration,
        });
        PlayerEnergyController.Init();
        player.Game.Run(2);
        Assert.Equal(level, Pool.m_CurrentEnergylevel);
        Assert.InRange(Energy.GetEnergyData(GameMode.StoryMode)!.WaitSec, wait - 3, wait);
    }

    [Fact]
    public void The_networks_time_counts_as_soon_as_it_is_known()
    {
        HVTimer.Instance.StopStopwatch();
        PlayerEnergyController.Init();
        Energy.AttemptConsumeEnergy(GameMode.StoryMode);
        Energy.AttemptConsumeEnergy(GameMode.StoryMode);
        // 1500 * 480 is 720,000 milliseconds, or one and a half refills. Of the two units spent,
        // only one comes back, which makes 9.
        const int MillisOfOneAndAHalfRefills = 1500 * RefillDuration;
        HVTimer.Instance.SetServerTimeInMillis(HVTimer.Instance.CurrentMilliSeconds + MillisOfOneAndAHalfRefills, shouldForceUpdate: true);
        player.Game.Run(2);
        Assert.Equal(MaxEnergy - 1, Pool.m_CurrentEnergylevel);
    }

    [Fact]
    public void Rewards_go_beyond_the_maximum_and_nobody_spends_what_they_lack()
    {
        PlayerEnergyController.Init();
        var item = new ContentBundleItemStaticData { _subType1 = "DefaultMode", _subType2 = "ENERGY_REFILLS_MAX" };
        Energy.AddEnergy(item);
        // The refill is added to a pool that is already full, 10 + 10, instead of being cut off at
        // the maximum.
        Assert.Equal(2 * MaxEnergy, Pool.m_CurrentEnergylevel);
        for (var i = 0; i < 2 * MaxEnergy; i++)
            Assert.True(Energy.AttemptConsumeEnergy(GameMode.PVPMode));

        Assert.False(Energy.AttemptConsumeEnergy(GameMode.PVPMode));
        Assert.Equal(0, Pool.m_CurrentEnergylevel);
    }
}
