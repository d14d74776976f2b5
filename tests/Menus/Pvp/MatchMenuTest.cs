namespace Kestrova.Tests;

/// <summary>Base of tests in which several players enter matches through the menus. Their games run in lockstep.</summary>
public abstract class MatchMenuTest : MultiMachineTest
{
    protected const int Tickets = 5;

    protected readonly List<Game> playerGames = [];
    readonly Lockstep lockstep;

    protected MatchMenuTest() => lockstep = new(services);

    protected static eScreen Shown => PVP_MultiplayerData.GetCurrentScreenType;

    /// <summary>Starts the game of a player whose rank is high enough, and goes to the matches' home.</summary>
    protected Game AddPlayer(string name)
    {
        game = null!;   // keeps the other players' games running
        StartGame(name);
        playerGames.Add(game);
        lockstep.Add(game);
        PersistentDataManager.SkipLessons();
        PersistentDataManager.AdjustExperiencePoints(1_000_000);
        PersistentDataManager.playerData!.userDisplayName = name;
        PersistentDataManager.playerData.ISUserDisplayNameCreated = true;
        Wallet.Tickets = Tickets;
        PersistentDataManager.gameMode = GameMode.ChallengMode;
        Assert.False(PhotonManager.IsUserConnected);
        LiveEventEntry.GOTOMatches();
        Assert.True(game.RunUntil(() => Shown == eScreen.Home, 30));
        game.Run(1);
        game.Press(Key.Tab);   // from now on the keyboard is in use, so that Enter presses what has the focus
        return game;
    }

    public override void Dispose()
    {
        playerGames.SkipLast(1).ToList().ForEach(each => each.Dispose());   // the base disposes the last one
        base.Dispose();
    }

    protected void Press(Game game, Key key)
    {
        game.Press(key);
        RunAll(game, 1);
    }

    /// <summary>Runs all games. This one is then the current game.</summary>
    protected void RunAll(Game game, float seconds)
    {
        lockstep.Run(seconds);
        game.MakeCurrent();
    }

    protected void RunUntil(Game game, Func<bool> condition, string description) => lockstep.RunUntil(game, condition, description);

    protected static bool IsTextShown(string words) => Scene.Find(o => o.Get<Text>()?.ShownText.Contains(words) == true && o.ActiveInScene) != null;
}
