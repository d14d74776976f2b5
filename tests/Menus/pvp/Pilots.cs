using System.Diagnostics;

namespace Kestrova.Tests;

/// <summary>Several players, who go into matches with the keyboard.</summary>
public abstract class Pilots : Machines
{
    protected const int Tickets = 5;

    protected readonly List<Game> all = [];

    protected static int TicketBalance => PersistentDataManager.GetCurrencyOwned($"{CurrencyType.Tickets}");
    protected static eScreen Shown => PVP_MultiplayerData.GetCurrentScreenType;

    /// <summary>Starts the game of a player whose rank is high enough, and goes to the matches' home.</summary>
    protected Game Come(string name)
    {
        game = null!;   // keeps the other players' games running
        Play(name);
        all.Add(game);
        PersistentDataManager.SkipLessons();
        PersistentDataManager.AdjustExperiencePoints(1_000_000);
        PersistentDataManager.playerData!.userDisplayName = name;
        PersistentDataManager.playerData.ISUserDisplayNameCreated = true;
        PersistentDataManager.ClearCurrency($"{CurrencyType.Tickets}", Tickets);
        PersistentDataManager.gameMode = GameMode.ChallengMode;
        Assert.False(PhotonManager.IsUserConnected);
        LiveEventEntry.GOTOMatches();
        Assert.True(game.RunUntil(() => Shown == eScreen.Home, 30));
        game.Run(1);
        return game;
    }

    public override void Dispose()
    {
        all.SkipLast(1).ToList().ForEach(each => each.Dispose());
        base.Dispose();
    }

    protected static void Press(Game game, Key key)
    {
        game.Press(key);
        game.Run(1);
    }

    /// <summary>Runs all games in turns until this holds in one of them. Their messages take real time, so the limit is real time, too.</summary>
    protected void Until(Game game, Func<bool> condition, string description)
    {
        for (var clock = Stopwatch.StartNew(); ; Thread.Sleep(1))
        {
            game.Step();
            if (condition())
                return;

            Assert.True(clock.Elapsed < TestTimeout.Max, $"Waited in vain for {description}. In sight are {string.Join(", ",
                game.Controls().Select(control => control.Owner.Name))}. {string.Join('\n', all.SelectMany(each => each.Errors))}");
            all.ForEach(each => each.Step());
        }
    }

    protected static bool Says(string words) => Scene.Find(o => o.Get<Text>()?.Shown.Contains(words) == true && o.ActiveInScene) != null;
}
