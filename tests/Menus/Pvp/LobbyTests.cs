/*
 * Leads players from the matches' home through the search for pilots, or a friends' room with a
 * code, to the table before the fight. Each test adds its players with AddPlayer and moves them
 * with Press, RunAll and RunUntil, which let the games of all players run together. Wallet, Popup,
 * Shown and the other static state belong to the current game, so a check has to follow a step of
 * the player it is about. The rule behind many checks is when the ticket is taken and when it
 * comes back.
 */
namespace Kestrova.Tests;

/// <summary>The way into a match, from the matches' home to the table before the fight.</summary>
public sealed class LobbyTests : MatchMenuTest
{
    [Fact]
    public void Pilots_gather_around_the_player_who_gets_the_ticket_back_by_leaving()
    {
        var ada = AddPlayer("Ada");
        // Kept for the end of the test: a match must not leave its own mission behind as the
        // campaign's current one.
        var campaign = PersistentDataManager.GetCurrentMission();
        Press(ada, Key.Enter);
        Press(ada, Key.Enter);   // a second, impatient Enter doesn't end the search
        Assert.Equal(eScreen.MatchMaking, Shown);
        RunUntil(ada, () => IsTextShown("2 of 5"), "the first pilot");
        // The ticket is taken while the search still runs, 5 − 1 = 4, and Escape has to bring it
        // back.
        Assert.Equal(Tickets - 1, Wallet.Tickets);
        Press(ada, Key.Escape);
        Assert.Equal(eScreen.Home, Shown);
        Assert.Equal(Tickets, Wallet.Tickets);

        Press(ada, Key.Enter);
        RunUntil(ada, () => IsTextShown("3 of 5"), "two others");
        var names = PVP_ChallengesManager.Self.MultiplayerData.Players.Select(player => player.Details.name);
        Assert.All(names, name => Assert.True(IsTextShown(string.Concat(name.Take(11)))));   // longer names are cut
        // Once others are there, Enter goes on to the table without waiting for a full room.
        Press(ada, Key.Enter);
        RunUntil(ada, () => Shown == eScreen.PreFight, "the table before the fight");
        Assert.Equal(GameMode.PVPMode, PersistentDataManager.gameMode);
        // Leaves the room directly, not by a key, so the menus have to notice it themselves and
        // restore screen, ticket, game mode and mission.
        PhotonConnectionHandler.Instance!.LeaveRoom();
        RunAll(ada, 1);
        Assert.Equal(eScreen.Home, Shown);
        Assert.Equal(Tickets, Wallet.Tickets);
        Assert.Equal(GameMode.ChallengMode, PersistentDataManager.gameMode);
        Assert.Equal(campaign, PersistentDataManager.GetCurrentMission());
        Assert.Empty(ada.Errors);
    }

    /// <summary>The question for a new login might cost the player the match, and would hide the code that friends need.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Nobody_who_waits_for_others_is_asked_to_log_in_again(bool areFriends)
    {
        var ada = AddPlayer("Ada");
        if (areFriends)
            Press(ada, Key.F);

        Press(ada, Key.Enter);
        // Among friends, nobody comes by chance, so the code is the sign that the waiting has
        // begun.
        RunUntil(ada, () => areFriends ? PhotonConnectionHandler.Instance!.RoomCode != "" : IsTextShown("2 of 5"), "a code, or the first pilot");
        // An account that is connected but has no login is what calls for the question. It is set
        // only now, while the player waits.
        PersistentDataManager.playerData!.DBFBConnected = true;
        Login.Current = null;
        RunAll(ada, 5);
        Assert.Null(Popup);
        Press(ada, Key.Escape);
        RunAll(ada, 5);
        Assert.Equal(eScreen.Home, Shown);
        // The question was only put off: it comes as soon as the player is home and has nothing to
        // lose.
        Assert.Equal(AccountPopup.Name, Popup);
    }

    [Fact]
    public void A_player_who_finds_no_services_reads_why_until_these_answer()
    {
        var ada = AddPlayer("Ada");
        // The address changes before the connection is cut, so that the game's attempts to connect
        // again go where no services answer.
        OnlineServices.Use("http://127.0.0.1:9/");
        PhotonManager.Disconnect(bManually: false, bReconnect: false);
        Press(ada, Key.Enter);
        RunUntil(ada, () => IsTextShown("Connection lost"), "the reason");
        RunAll(ada, 10);   // the game goes on trying
        Assert.True(IsTextShown("Connection lost"));
        OnlineServices.Use(services.Url);
        RunUntil(ada, () => Popup is null, "the end of the message");
        // The message must not return once the services answer, and the failed attempts must not
        // have cost a ticket.
        RunAll(ada, 5);
        Assert.Null(Popup);
        Assert.Equal(Tickets, Wallet.Tickets);
    }

    [Fact]
    public void A_player_gets_to_the_table_when_the_host_of_the_room_never_leads_there()
    {
        using var host = new Stranger(services.Url, "host");
        // The host claims the matchmaking (3) as the shared screen, in the last possible version (m). The room ignores that, or no other screen could follow.
        host.Send("""{"t":"create","max":5,"visible":true,"hold":0,"empty":0,"p":{"gameType":{"b":0},"subType":{"b":0},"screen":"{\"cs\":3,\"ts\":2000000000,\"m\":2147483647}"}}""", "joined");
        var ada = AddPlayer("Ada");
        Press(ada, Key.Enter);
        RunUntil(ada, () => IsTextShown("2 of 5") && IsTextShown("–:––"), "the stranger's room");
        // The host's game keeps sending signs of life, but never leads on.
        for (var second = 0; second < 50; second += 5)
        {
            host.Send("""{"t":"me","p":{"last_ts":{"i":1}}}""", "member");
            RunAll(ada, 5);
        }

        RunUntil(ada, () => Shown == eScreen.PreFight, "the table before the fight");
        Assert.Empty(ada.Errors);
    }

    [Fact]
    public void A_player_goes_on_waiting_when_those_who_have_filled_the_room_leave_again()
    {
        var ada = AddPlayer("Ada");
        Press(ada, Key.Enter);
        RunUntil(ada, () => IsTextShown("1 of 5"), "a room");
        // ToList matters: without it, each pass over the sequence would create four new strangers
        // instead of using those in the room.
        var strangers = Enumerable.Range(0, 4).Select(number => new Stranger(services.Url, $"{number}")).ToList();
        strangers.ForEach(stranger => stranger.Send("""{"t":"find","match":{}}""", "joined"));
        RunUntil(ada, () => IsTextShown("5 of 5"), "four strangers");
        // Gives the full room a moment to react, so that the strangers leave after it has filled,
        // not while it is filling.
        RunAll(ada, 1);
        strangers.ForEach(stranger => stranger.Leave());
        RunUntil(ada, () => IsTextShown("1 of 5"), "their end");
        // A game that still acted on the full room would leave the matchmaking in these seconds.
        // The next pilot then shows that the search goes on.
        RunAll(ada, 3);
        Assert.Equal(eScreen.MatchMaking, Shown);
        RunUntil(ada, () => IsTextShown("2 of 5"), "the next pilot");
        strangers.ForEach(stranger => stranger.Dispose());
        Assert.Empty(ada.Errors);
    }

    [Fact]
    public void Friends_meet_by_a_code_that_one_tells_and_the_other_types()
    {
        var ada = AddPlayer("Ada");
        Press(ada, Key.F);
        Press(ada, Key.Enter);
        RunUntil(ada, () => PhotonConnectionHandler.Instance!.RoomCode != "", "a code");
        Press(ada, Key.Escape);   // costs nothing, as no friend has come yet
        Assert.Equal(eScreen.Home, Shown);
        Assert.Equal(Tickets, Wallet.Tickets);
        Assert.Null(Popup);
        Press(ada, Key.F);
        Press(ada, Key.Enter);
        RunUntil(ada, () => PhotonConnectionHandler.Instance!.RoomCode != "", "another code");
        // Kept in a variable, because once Ben's game is the current one, the handler's code is no
        // longer Ada's.
        var code = PhotonConnectionHandler.Instance!.RoomCode;
        PhotonManager.Disconnect(bManually: false, bReconnect: false);   // the code that she has told stays good
        Press(ada, Key.Enter);
        RunUntil(ada, () => IsTextShown("1 of 5"), "her room");

        var ben = AddPlayer("Ben");
        Press(ben, Key.F);
        ben.Click("Code");
        ben.Type("225123");
        Press(ben, Key.Enter);
        Assert.True(IsTextShown("There is no such code"));
        Press(ben, Key.Enter);   // after the wrong code, Enter doesn't open a room of Ben's own
        ben.Click("Code");
        // One Backspace for each of the six digits of the wrong code, which is still in the field.
        for (var i = 0; i < 6; i++)
            ben.Press(Key.Backspace);

        ben.Type(code);
        Press(ben, Key.Enter);
        RunUntil(ben, () => IsTextShown("2 of 5") && IsTextShown("Ada starts"), "the friends' room");
        RunUntil(ada, () => IsTextShown("2 of 5") && IsTextShown("Ben"), "Ben");

        Press(ben, Key.Escape);   // opens a question before Ben leaves
        Assert.Equal(eScreen.MatchMaking, Shown);
        // This is Ben's wallet, as the last Press was for his game. Unlike someone who leaves
        // strangers during the search, he doesn't get the ticket back when he leaves a friend who
        // waits.
        Assert.Equal(Tickets - 1, Wallet.Tickets);
        Press(ben, Key.Enter);
        Assert.Equal(eScreen.Home, Shown);
        Assert.Equal(Tickets - 1, Wallet.Tickets);
        RunUntil(ada, () => IsTextShown("1 of 5") && !IsTextShown("Ben"), "Ben's seat to be free again");
        Assert.Empty(playerGames.SelectMany(each => each.Errors));
    }

    [Fact]
    public void A_player_who_loses_friends_for_good_has_paid_them_nothing_and_waits_for_strangers()
    {
        var ada = AddPlayer("Ada");
        Press(ada, Key.F);
        Press(ada, Key.Enter);
        RunUntil(ada, () => PhotonConnectionHandler.Instance!.RoomCode != "", "a code");
        Press(ada, Key.Enter);
        // Waits for the room itself, not just for its code, as the restart below is to destroy a
        // room that she is in.
        RunUntil(ada, () => PhotonManager.Instance!.LastScreen == eScreen.MatchMaking && IsTextShown("Room code"), "her room");
        var isGone = false;
        // Added before the restart, or the event could pass unheard.
        PhotonManager.OnPlayerFailedToJoinRoom.Add((_, _, _) => isGone = true);
        services.Restart();
        RunUntil(ada, () => isGone, "the end of her room");
        PhotonManager.Disconnect(bManually: false, bReconnect: false);   // the game connects again by itself
        RunUntil(ada, () => PhotonManager.IsUserActive && IsTextShown("Pilots of this match"), "strangers");
        Assert.False(IsTextShown("Room code"));
        // The one ticket now counts for the search among strangers. No second one was taken, and
        // Escape brings it back, as in any such search.
        Assert.Equal(Tickets - 1, Wallet.Tickets);
        Press(ada, Key.Escape);
        Assert.Equal(eScreen.Home, Shown);
        Assert.Equal(Tickets, Wallet.Tickets);
        Assert.Empty(ada.Errors);
    }

    [Fact]
    public void A_player_who_may_not_enter_hears_why_and_can_buy_what_is_missing()
    {
        var ada = AddPlayer("Ada");
        Wallet.Tickets = 0;
        Press(ada, Key.Enter);
        Assert.Equal(D_Panel_TicketSalePopup.Name, Popup);
        Press(ada, Key.Escape);
        // With the small ticket bundle off sale, there is nothing to offer on the spot, so the
        // same Enter leads to the store's pop-up instead.
        StaticDataFinder.GetContentBundle("ticket_s")!.paramConfig!.IsOnSale = false;
        Press(ada, Key.Enter);
        Assert.Equal("GoToStorePopUP_UGUI", Popup);
        Press(ada, Key.Escape);

        Wallet.Gold = 100_000;
        // The two lists belong together by position: the first type goes with DZ2, the second with
        // DZ3. A new player has neither, so two are missing.
        var rules = new PVPFightData(new() { EligibilityType = ["Zuvez", "Zuvez"], EligiblityValue = ["DZ2", "DZ3"] });
        Assert.Equal(2, rules.MissingDrones.Count);
        D_Panel_PVPEventCriteriaPopup.Open(rules);
        RunAll(ada, 1);
        // One click pays for both missing drones, and the same rules object must then let the
        // player in.
        ada.Click($"{CurrencyType.Premium}");
        Assert.True(rules.IsEligible);
        Assert.Empty(ada.Errors);
    }
}
