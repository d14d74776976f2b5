namespace Kestrova.Tests;

public sealed class RankTests : IDisposable
{
    readonly NewPlayer player = new();

    public RankTests() => GameAssemblies.RegisterTemplates();

    public void Dispose() => player.Dispose();

    static int Purse => PersistentDataManager.GetCurrencyOwned("Standard") + 1000 * PersistentDataManager.GetCurrencyOwned("Tickets");

    bool IsCelebrated(float seconds = 2)
    {
        PlayerEnergyController.Init();
        Scene.Load("frontend_F");
        player.Game.Run(seconds);
        return player.Game.HasControl("Label_Take");
    }

    static void Reach(float experience)
    {
        Prefs.Set(PersistentDataManager.LevelUpRewardKey, 1);
        PersistentDataManager.AdjustExperiencePoints(experience);
        PersistentDataManager.SavePlayerData();
    }

    [Fact]
    public void A_new_rank_is_celebrated_and_paid_once_whenever_the_game_is_killed()
    {
        var before = Purse;
        Reach(100);
        Assert.True(IsCelebrated());
        player.Kill();
        Assert.True(IsCelebrated());
        player.Game.Press(Key.Enter);
        var paid = Purse;
        Assert.Equal(before + 200 + 2000, paid);
        player.Game.Run(1);
        Assert.False(player.Game.HasControl("Label_Take"));

        Prefs.Set(PersistentDataManager.LevelUpRewardKey, 1);   // as if the game had been killed after the payment, before this note was deleted
        player.Kill();
        Assert.False(IsCelebrated());
        Assert.Equal(paid, Purse);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void Two_ranks_at_once_are_both_paid()
    {
        Reach(320);
        Assert.True(IsCelebrated());
        var before = Purse;
        Assert.Contains(Scene.GetAll<Text>(), text => text.Value == "+550");
        player.Game.Press(Key.Enter);
        Assert.Equal(before + 550 + 4000, Purse);
    }

    [Fact]
    public void A_rank_that_needs_less_than_before_is_paid_after_the_next_flight()
    {
        PersistentDataManager.AdjustExperiencePoints(100);
        PersistentDataManager.SetExperiencePointsBeforeMission();
        Assert.False(D_Panel_RankUP.IsOwed);
        new MissionPayout(null, MissionState.Failed_RudidKilled, GameMode.ChallengMode).Pay();
        Assert.True(D_Panel_RankUP.IsOwed);
    }

    [Fact]
    public void It_waits_for_other_popups_and_pays_whoever_closes_it()
    {
        Reach(100);
        IsCelebrated(seconds: 0.1f);
        D_Panel_SimpleOk.Open("Label_SaveDamaged", "Label_SaveDamaged");
        player.Game.Run(2);
        Assert.False(player.Game.HasControl("Label_Take"));
        var before = Purse;
        player.Game.Press(Key.Escape);
        player.Game.Run(1);
        Assert.True(player.Game.HasControl("Label_Take"));
        player.Game.Press(Key.Escape);
        player.Game.Run(1);
        Assert.Equal(before + 200 + 2000, Purse);
    }
}
