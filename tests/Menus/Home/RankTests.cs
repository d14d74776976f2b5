/*
 * Checks that the rewards of a new rank are celebrated in the home menu and paid exactly once.
 * Reach gives the player the experience and leaves the note that a rank-up is pending, and
 * OpenMenu loads the front end, where the celebration appears. Closing it pays, which the tests
 * see by comparing Balance with the sum that AddRewards expects.
 */
namespace Kestrova.Tests;

public sealed class RankTests : IDisposable
{
    readonly NewPlayer player = new();

    public RankTests() => GameAssemblies.RegisterTemplates();

    public void Dispose() => player.Dispose();

    static (int Cash, int Tickets) Balance => (Wallet.Cash, Wallet.Tickets);

    bool IsCelebrated => player.Game.HasControl("Label_Take");

    /// <summary>
    /// A short time returns before the celebration has opened, which leaves room for a test to put
    /// another popup in front of it.
    /// </summary>
    void OpenMenu(float seconds = 2)
    {
        PlayerEnergyController.Init();
        Scene.Load("frontend_F");
        player.Game.Run(seconds);
    }

    static RankingStaticData Rank(int level) => StaticDataFinder.GetAllRanks().Find(rank => rank.levelAsInt == level)!;

    /// <summary>
    /// Adds the rewards of each given rank to a balance. For levels 1 and 2 this is the cash of
    /// both and the tickets of both, not only those of the higher rank.
    /// </summary>
    static (int Cash, int Tickets) AddRewards((int Cash, int Tickets) balance, params int[] levels) => (
        balance.Cash + levels.Sum(level => Rank(level).StandardReward),
        balance.Tickets + levels.Sum(level => Rank(level).rankRewards.price!.GetCurrencyValue(CurrencyType.Tickets)));

    /// <summary>Gives a new player the experience for this rank.</summary>
    static void Reach(int level)
    {
        Prefs.Set(PersistentDataManager.PendingRankUpKey, 1);
        // The lower threshold is just enough for the rank. Because the experience is added to what
        // the player has, this only fits a new player.
        PersistentDataManager.AdjustExperiencePoints(Rank(level).lowerThreshold);
        PersistentDataManager.SavePlayerData();
    }

    [Fact]
    public void A_new_rank_is_celebrated_and_paid_once_whenever_the_game_is_killed()
    {
        var before = Balance;
        Reach(1);
        OpenMenu();
        Assert.True(IsCelebrated);
        player.CrashAndRestart();
        OpenMenu();
        Assert.True(IsCelebrated);
        player.Game.Press(Key.Enter);
        // The balance is read right after the key, before the game runs on, so payment must not
        // wait for the popup to close.
        var paid = Balance;
        Assert.Equal(AddRewards(before, 1), paid);
        player.Game.Run(1);
        Assert.False(IsCelebrated);

        Prefs.Set(PersistentDataManager.PendingRankUpKey, 1);   // as if the game had been killed after the payment, before this note was deleted
        player.CrashAndRestart();
        OpenMenu();
        Assert.False(IsCelebrated);
        Assert.Equal(paid, Balance);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void Two_ranks_at_once_are_both_paid()
    {
        Reach(2);
        OpenMenu();
        Assert.True(IsCelebrated);
        var before = Balance;
        // Both ranks share one celebration, which shows the sum of their cash.
        Assert.Contains(Scene.GetAll<Text>(), text => text.Value == $"+{Rank(1).StandardReward + Rank(2).StandardReward}");
        player.Game.Press(Key.Enter);
        Assert.Equal(AddRewards(before, 1, 2), Balance);
    }

    [Fact]
    public void A_rank_that_needs_less_than_before_is_paid_after_the_next_flight()
    {
        PersistentDataManager.AdjustExperiencePoints(Rank(1).lowerThreshold);
        // The experience before the flight is set to the present amount, so the flight itself
        // brings no new rank. The reward still becomes due when the flight is paid, even after a
        // defeat.
        PersistentDataManager.SetExperiencePointsBeforeMission();
        Assert.False(D_Panel_RankUP.HasUnpaidRewards);
        new MissionResult(null, MissionState.Failed_RudidKilled, GameMode.ChallengMode).Pay();
        Assert.True(D_Panel_RankUP.HasUnpaidRewards);
    }

    [Fact]
    public void The_celebration_waits_for_other_popups_and_pays_however_it_is_closed()
    {
        Reach(1);
        OpenMenu(seconds: 0.1f);
        // This popup opens first and holds the celebration back until Escape closes it.
        D_Panel_SimpleOk.Open("Label_SaveDamaged", "Label_SaveDamaged");
        player.Game.Run(2);
        Assert.False(IsCelebrated);
        var before = Balance;
        player.Game.Press(Key.Escape);
        player.Game.Run(1);
        Assert.True(IsCelebrated);
        player.Game.Press(Key.Escape);
        player.Game.Run(1);
        Assert.Equal(AddRewards(before, 1), Balance);
    }
}
