/*
 * Follows stake and ticket from the table before a match to the flight or back home. SitDown
 * brings Ada to a table with bots, and each test then wagers, leaves or loses the connection
 * there. Until the match is on its way, leaving returns both stake and ticket; after that both
 * stay paid, unless the player can't get into the match. Losing the connection takes two steps in
 * a fixed order: the services' address changes first, then the connection is cut.
 */
namespace Kestrova.Tests;

/// <summary>The table before a match. A player who stakes pays once, and gets the stake back if there is no flight.</summary>
public sealed class TableTests : MatchMenuTest
{
    const int Stake = 500;

    /// <summary>Sits down at a table with bots.</summary>
    Game SitDown()
    {
        var ada = AddPlayer("Ada");
        // Lets the game find the scenes of missions, which the tests that go on into the match
        // need.
        ada.Scenes.Sources.Add(MissionScene.Find);
        // Enough for two stakes, so that a stake taken twice would show as 0 instead of 500.
        Wallet.Cash = 2 * Stake;
        Press(ada, Key.Enter);
        RunUntil(ada, () => IsTextShown("3 of 5"), "two others");
        Press(ada, Key.Enter);
        RunUntil(ada, () => Shown == eScreen.PreFight, "the table");
        RunAll(ada, 1);
        Assert.True(IsTextShown("Your turn") && !IsTextShown("Here"));   // both texts have the same place, so only one may be there
        return ada;
    }

    [Fact]
    public void A_wager_is_taken_once_and_comes_back_when_the_player_leaves()
    {
        var ada = SitDown();
        // Uses the game's own Press, because the helper would run all games for a second after
        // each key.
        for (var i = 0; i < 3; i++)
            ada.Press(Key.Enter);   // at once: the match begins soon after the last bot has staked

        Assert.Equal(Stake, Wallet.Cash);
        RunUntil(ada, () => IsTextShown("Waiting for the others"), "the answer of the room");
        // The pot grows by 500 for each pilot who stakes, so with Ada and two bots it shows one of
        // these three sums, depending on how many have staked so far.
        RunUntil(ada, () => Scene.Find(o => o.Name == "Sum")!.Get<Text>()!.Value is "500" or "1,000" or "1,500", "the count of the pot");
        Press(ada, Key.Escape);
        Press(ada, Key.Escape);
        Assert.Equal(2 * Stake, Wallet.Cash);
        Assert.Equal(Tickets, Wallet.Tickets);
        Assert.Empty(ada.Errors);
    }

    [Fact]
    public void A_question_stays_at_the_table_of_a_player_who_gives_up_a_lost_connection()
    {
        var ada = SitDown();
        D_Panel_SimpleYesNo.Open("Label_Caution", "Label_NoWeapon", () => { });
        OnlineServices.Use("http://127.0.0.1:9/");
        PhotonManager.Disconnect(bManually: false, bReconnect: false);
        // Popup is the one opened last, so the news has to appear on top of the question.
        RunUntil(ada, () => Popup == "PVPLoadingPleaseWait_UGUI", "news, and a way out");
        Press(ada, Key.Escape);
        RunUntil(ada, () => Shown == eScreen.Home, "the way home");
        // Nothing may be left, neither the news nor the question under it, which would make no
        // sense at home.
        Assert.Null(Popup);
    }

    [Theory, InlineData("W", 2 * Stake), InlineData("Enter", Stake)]
    public void The_match_begins_once_all_are_ready(string key, int cash)
    {
        var ada = SitDown();
        Assert.True(IsTextShown("Your wager"));
        Press(ada, Enum.Parse<Key>(key));   // Enter wagers, W flies without a wager
        var hasWagered = cash < 2 * Stake;
        // The text was there before the key as an offer. After W it has to go; after Enter it
        // stays, for the stake that was set.
        RunUntil(ada, () => IsTextShown("Your wager") == hasWagered, "what the player has wagered");
        RunUntil(ada, () => PVP_ChallengesManager.Self.MultiplayerData.IsLoadingBattlefield, "the way into the match");
        PhotonConnectionHandler.Instance!.LeaveRoom();   // too late: the match begins all the same
        RunUntil(ada, () => Shown == eScreen.Ingame, "the match");
        // Leaving at this point returns nothing: with a wager 500 of the 1,000 stay, and the
        // ticket is spent either way.
        Assert.Equal(cash, Wallet.Cash);
        Assert.Equal(Tickets - 1, Wallet.Tickets);
    }

    [Fact]
    public void A_player_whose_services_restart_before_the_wager_is_set_hears_that_and_gets_everything_back()
    {
        var ada = SitDown();
        // The restart ends the room while the player still sits at the table, so the ticket has to
        // come back although nobody chose to leave.
        services.Restart();
        RunUntil(ada, () => Shown == eScreen.Home, "the way home");
        Assert.True(IsTextShown("This match no longer exists"));
        Assert.Equal((2 * Stake, Tickets), (Wallet.Cash, Wallet.Tickets));
        Assert.Empty(ada.Errors);
    }

    [Theory, InlineData(true, true), InlineData(true, false), InlineData(false, true)]
    public void A_player_who_is_lost_on_the_way_into_the_match_finds_back_or_goes_home(bool isRoomKept, bool isPatient)
    {
        var ada = SitDown();
        var seen = new List<string>();
        // Records the screens from here on, so that the end of the test can tell whether the
        // result appeared even briefly.
        Q_StateManager.OnScreenChange.Add((screen, _) => seen.Add(screen));
        Press(ada, Key.Enter);
        RunUntil(ada, () => Scene.Current == "loading", "the way into the match");
        OnlineServices.Use("http://127.0.0.1:9/");
        if (!isRoomKept)
            services.Restart();

        PhotonManager.Disconnect(bManually: false, bReconnect: false);
        // The battlefield loads without a connection; only then does the player get the news and
        // the choice to wait or give up.
        RunUntil(ada, () => Shown == eScreen.Ingame, "the battlefield");
        RunUntil(ada, () => Popup == "PVPLoadingPleaseWait_UGUI", "news, and a way out");
        if (isPatient)
            OnlineServices.Use(services.Url);
        else
            Press(ada, Key.Escape);

        // Only a room that still exists and a player who waits lead to the start, with 500 and one
        // ticket paid. In the other cases the player goes home with the full 1,000 and all
        // tickets.
        if (isRoomKept && isPatient)
        {
            RunUntil(ada, () => PhotonConnectionHandler.Instance!.IsMatchStarted, "the start");
            Assert.Equal(Stake, Wallet.Cash);
            Assert.Equal(Tickets - 1, Wallet.Tickets);
        }
        else
        {
            RunUntil(ada, () => Shown == eScreen.Home, "the way home");
            Assert.Equal(2 * Stake, Wallet.Cash);
            Assert.Equal(Tickets, Wallet.Tickets);
            // In this branch a patient player has lost the room and is told why. One who pressed
            // Escape chose to go and needs no message.
            Assert.Equal(isPatient, IsTextShown("Connection lost"));
            Assert.DoesNotContain(PVP_MultiplayerData.GetScreenName(eScreen.Result), seen);   // there is no result to show
        }

        Assert.Empty(ada.Errors);
    }
}
