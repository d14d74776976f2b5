/*
 * Checks the screens that follow a match: the result table, the rewards and the shares of the pot.
 * A test first lets FlownMatch fill in a finished match, then Open loads the menus and jumps
 * straight to one screen, without a flight or services. The wallet is set in the constructor and
 * already includes the winnings, so the screens may count up to its balances but must leave them
 * as they are.
 */
namespace Kestrova.Tests;

/// <summary>The screens after a match only show what it has paid. However the player goes through them, nothing is paid again.</summary>
public sealed class AfterMatchTests : IDisposable
{
    /// <summary>
    /// The balance after the match has paid. A screen that shows a win starts lower: with 900 from
    /// the pot, the purse counts from 4,100 to 5,000.
    /// </summary>
    const int Cash = 5000;
    const int Tokens = 400;

    readonly NewPlayer player = new();

    public AfterMatchTests()
    {
        GameAssemblies.RegisterTemplates();
        PlayerEnergyController.Init();
        player.Save.userCountry = "PL";
        PersistentDataManager.SkipLessons();
        Wallet.Cash = Cash;
        Wallet.BattleTokens = Tokens;
        PersistentDataManager.gameMode = GameMode.PVPMode;
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The match has to be set up before this. The runs are short, so that a test still sees the
    /// purse before it starts to count.
    /// </summary>
    void Open(eScreen screen)
    {
        Scene.Load("frontend_F");
        player.Game.Run(0.1f);
        RUDID_PanelManager.GoToState(PVP_MultiplayerData.GetScreenName(screen));
        player.Game.Run(0.1f);
    }

    static eScreen Shown => PVP_MultiplayerData.GetCurrentScreenType;

    /// <summary>
    /// Reads the amount on display, with its thousands comma, not the wallet's. The name alone
    /// isn't enough to find it, since other objects, such as buttons for a price, can bear a
    /// currency's name too.
    /// </summary>
    static string Purse(CurrencyType type) => Scene.Find(o => o.Name == $"{type}" && o.Get<HUDCurrencyAnimtion>() != null)!.Get<IconAmount>()!.Amount;

    static (string, string) Purses => (Purse(CurrencyType.Standard), Purse(CurrencyType.BattleTokens));

    [Fact]
    public void The_table_tells_who_was_fastest_and_what_each_takes_home()
    {
        // Wins decide the place before time does: pilot 2 needs 3 × 41 s = 2:03 and still beats
        // the player, who has two wins and 3 × 40 s = 2:00. Lost challenges count in the total
        // time as well, as pilot 4's 3 × 43 s = 2:09 shows.
        FlownMatch.SetUpWinsAndStakes((2, true), (3, true), (1, false), (0, false));
        PVP_ChallengesManager.Self.MultiplayerData.Find(4)!.Stats.CopyFrom(new(), 4);   // four trophies, of which the defeat leaves one
        Open(eScreen.Result);
        // The first child is no pilot's row. Within a row the texts come first and the amounts
        // with icons last, wherever they stand on the screen.
        var rows = Scene.Find(o => o.Name == "Standings")!.Children.Skip(1).Select(row => string.Join(' ',
            row.GetAllBelow<Text>().Where(text => text.Owner.Name != "Name").Select(text => text.ShownText).Concat(row.GetAllBelow<IconAmount>().Select(price => price.Amount))));
        // Place, times of the challenges won, total time, trophies won and owned, share of the pot, tokens.
        Assert.Equal(
        [
            "1 0:41 0:41 0:41 Best 2:03 +30 30 600 150", "2 0:40 Best 0:40 Best 2:00 +15 100 300 110", "3 0:42 2:06 +5 5 70", "4 2:09 −3 1 40",
        ], rows);
        player.Game.Press(Key.Enter);
        Assert.Equal(eScreen.Rewards, Shown);
    }

    [Fact]
    public void All_words_have_room_in_all_languages()
    {
        FlownMatch.SetUpWinsAndStakes((2, true), (3, true), (1, false), (0, false), (0, false));
        // Gathered over all languages and screens and checked once at the end, so that a failure
        // lists all the words to shorten.
        var cut = new List<string>();
        foreach (var _ in StaticDataFinder.GetAllLocalisationBibles())
        {
            LocalizationPlatform.NextLanguage();
            foreach (var screen in (eScreen[])[eScreen.Result, eScreen.Rewards, eScreen.WagerRewards])
            {
                Open(screen);
                cut.AddRange(Unreadable.Words);
            }
        }

        Assert.Empty(cut.Distinct());
    }

    [Fact]
    public void The_purse_grows_card_by_card_and_then_with_the_pot()
    {
        // Three stakes of 500 make a pot of 1,500, of which the winner gets 60%, that is 900. The
        // first place also earns 150 tokens, so the display starts at 400 − 150 = 250.
        FlownMatch.SetUpWinsAndStakes((3, true), (2, true), (1, true), (0, false), (0, false));
        Open(eScreen.Rewards);
        Assert.Equal(("4,100", "250"), Purses);
        player.Game.Run(10);
        Assert.Equal(("4,100", "400"), Purses);
        player.Game.Press(Key.Enter);
        Assert.Equal(eScreen.WagerRewards, Shown);
        Assert.Equal(("4,100", "400"), Purses);
        player.Game.Run(5);
        Assert.Equal(("5,000", "400"), Purses);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void The_pot_shows_what_goes_to_nobody()
    {
        // Two stakes make a pot of 1,000. No third pilot is there to take the last 10%, so 100
        // goes to nobody.
        FlownMatch.SetUpWinsAndStakes((3, true), (2, true));
        Open(eScreen.WagerRewards);
        var rows = Scene.Find(o => o.Name == "Nobody")!.Parent!.Children.Select(row =>
            $"{row.Name} {row.GetAllBelow<Text>().Last().ShownText} {row.GetAllBelow<IconAmount>().Single().Amount}");
        Assert.Equal(["Place1 60% 600", "Place2 30% 300", "Nobody 10% 100"], rows);
    }

    /// <summary>
    /// Players with a share of the pot pass two screens and get four steps. Without a stake, or in
    /// the last place, two steps are enough to reach home.
    /// </summary>
    [Theory]
    [InlineData("Enter, Enter, Enter, Enter", 3, true)]
    [InlineData("Escape, Escape, Escape, Escape", 2, true)]
    [InlineData("Label_Continue, Label_Continue", 3, false)]
    [InlineData("Enter, Enter", 0, true)]   // the last place has no share
    public void Skipping_the_result_screens_of_a_match_changes_no_balance(string steps, int won, bool hasStaked)
    {
        FlownMatch.SetUpWinsAndStakes((won, hasStaked), (1, true), (1, true), (1, true), (1, true));
        Open(eScreen.Rewards);
        // Each step is followed by only 0.4 seconds, so the screens are left long before their
        // counting would be over.
        player.Game.PressOrClick(steps);
        Assert.Equal(eScreen.Home, Shown);
        Assert.Equal(Cash, Wallet.Cash);
        Assert.Equal(Tokens, Wallet.BattleTokens);
        Assert.Empty(player.Game.Errors);
    }
}
