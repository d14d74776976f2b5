namespace Kestrova.Tests;

public class ReviveTests
{
    [Fact]
    public void Each_paid_revive_costs_more_and_a_video_ad_costs_nothing()
    {
        using var skirmish = Skirmish.Endless();
        PersistentDataManager.ClearCurrency("Premium", 35);   // sets the balance
        var health = skirmish.Drone.Get<HealthScript>()!;
        health.m_Health = health.m_HealthMax;
        health.reviveCost = 10;

        foreach (var (price, left, answer) in new (int, int, Action)[]
        {
            (10, 25, () => D_Panel_ConfirmPurchaseYesNo.yesResponse()),
            (20, 25, () => D_Panel_ConfirmPurchaseYesNo.healthReviveByAd(1)),   // the number has no effect
            (20, 5, () => D_Panel_ConfirmPurchaseYesNo.yesResponse()),
        })
        {
            skirmish.HitFatally(skirmish.Drone, Skirmish.Enemy());
            Assert.Equal(price, D_Panel_ConfirmPurchaseYesNo.purchaseCost);
            Assert.Equal("Label_ReviveDesc", D_Panel_ConfirmPurchaseYesNo.descriptionText);
            Assert.True(HealthScript.rudidDead);
            answer();
            Assert.False(HealthScript.rudidDead);
            Assert.False(health.m_Dead);
            Assert.Equal(100, health.m_Health);
            Assert.Equal(left, PersistentDataManager.GetCurrencyOwned("Premium"));
        }

        skirmish.HitFatally(skirmish.Drone, Skirmish.Enemy());
        Assert.Equal("Label_ReviveBuyCurrencyDesc", D_Panel_ConfirmPurchaseYesNo.descriptionText);
        D_Panel_ConfirmPurchaseYesNo.yesResponse();
        Assert.True(health.m_Dead);
        Assert.Equal(5, PersistentDataManager.GetCurrencyOwned("Premium"));
        D_Panel_ConfirmPurchaseYesNo.noResponse();
        skirmish.Game.Run(2);
        Assert.Equal(MissionState.Failed_RudidKilled, MissionManagerScript.GetMissionState());
    }
}
