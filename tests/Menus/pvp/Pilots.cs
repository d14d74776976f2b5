namespace Kestrova.Tests;

/// <summary>Several players, who go into matches with the keyboard.</summary>
public abstract class Pilots : Machines
{
    protected const int Tickets = 5;

    protected readonly List<Game> all = [];
    readonly Lockstep games;

    protected Pilots() => games = new(services);

    protected static int TicketBalance => PersistentDataManager.GetCurrencyOwned($"{CurrencyType.Tickets}");
    protected static eScreen Shown => PVP_MultiplayerData.GetCurrentScreenType;

    /// <summary>Starts the game of a player whose rank is high enough, and goes to the matches' home.</summary>
    protected Game Come(string name)
    {
        game = null!;   // keeps the other players' games running
        Play(name);
        all.Add(game);
        games.Add(game);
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

    protected void Press(Game game, Key key)
    {
        game.Press(key);
        Let(game, 1);
    }

    /// <summary>Runs all games. This one is then the current game.</summary>
    protected void Let(Game game, float seconds)
    {
        games.Run(seconds);
        game.Enter();
    }

    protected void Until(Game game, Func<bool> condition, string description) => games.RunUntil(game, condition, description);

    protected static bool Says(string words) => Scene.Find(o => o.Get<Text>()?.Shown.Contains(words) == true && o.ActiveInScene) != null;
}
