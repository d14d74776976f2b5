/*
 * Plays whole scenes between two clients, Ada and Bora, who share one LocalServices, so game and
 * services are tested together. A test acts through CallAndCollectEvents, which returns the raised
 * events as text, and then takes the delivered object with GetReceived. What one player does is
 * checked mostly through what the other one then fetches: a profile, a mailbox, a friend list or a
 * chat. Chat messages arrive on their own time, so those tests run a client until the expected
 * state is there.
 */
namespace Kestrova.Tests;

/// <summary>Two players, each with a game, who meet over the real services.</summary>
public sealed class MeetingTests : IDisposable
{
    readonly LocalServices services = new();
    readonly Client ada;
    readonly Client bora;

    public MeetingTests()
    {
        ada = new Client(services).Enter("Ada");
        bora = new Client(services).Enter("Bora");
    }

    /// <summary>
    /// Both clients use the services, so these go last.
    /// </summary>
    public void Dispose()
    {
        ada.Dispose();
        bora.Dispose();
        services.Dispose();
    }

    [Fact]
    public void Players_see_each_others_scores_and_keep_their_own_texts()
    {
        ada.CallAndCollectEvents(user => user.profile_scores.UpdateScores(new Dictionary<string, string> { ["level"] = "7" }));
        // Bora knows nothing but the id, so the name and the level checked below have to come from
        // the services.
        var seen = new BXUser("username", ada.User.id);
        Assert.StartsWith("OnProfileRetrieved", bora.CallAndCollectEvents(_ => seen.RefreshProfile()));
        Assert.Equal("Ada", seen.attribs["name"]);
        Assert.Equal(7, seen.profile_scores.scores["level"]);

        // Quotes, a non-ASCII letter, an ampersand, a plus and a percent sign would each be
        // damaged by a mistake in JSON or form encoding.
        var texts = new Dictionary<string, string> { ["bans"] = "user-\"é\" & + %" };
        Assert.StartsWith("OnStateUpdated", ada.CallAndCollectEvents(user => user.UpdateAppState(texts)));
        Assert.StartsWith("OnStateRetrieved", ada.CallAndCollectEvents(user => user.FetchAppState()));
        Assert.Equal(texts["bans"], Assert.Single(ada.GetReceived<BXAppState>().entries).value);
        // Texts are private: the same profile that Bora may read refuses her its state, with code
        // -10002.
        Assert.StartsWith("OnStateRetrievalFailed(-10002", bora.CallAndCollectEvents(_ => seen.FetchAppState()));
        // Bora has stored nothing, and that counts as success with an empty list, not as a
        // failure. Cutting at the bracket compares the whole event name.
        Assert.Equal("OnStateRetrieved", bora.CallAndCollectEvents(user => user.FetchAppState()).Split('(')[0]);
        Assert.Empty(bora.GetReceived<BXAppState>().entries);
    }

    [Fact]
    public void A_purse_outlives_the_services()
    {
        var gold = new Dictionary<string, float> { ["gold"] = 2.5f };
        ada.CallAndCollectEvents(user => user.wallet.Credit(gold));
        // The restart lies between two credits of 2.5, so the total of 5 below needs the first one
        // to have been stored.
        services.Restart();
        Assert.StartsWith("OnWalletCreditSuccess", ada.CallAndCollectEvents(user => user.wallet.Credit(gold)));
        Assert.Equal(5, ada.User.wallet.get("gold"));
        // The same dictionary is reused: 9 is more than the 5 in the purse, so the debit fails
        // with code -10007.
        gold["gold"] = 9;
        Assert.StartsWith("OnWalletDebitFailed(-10007", ada.CallAndCollectEvents(user => user.wallet.Debit(gold)));
    }

    /// <summary>
    /// Fetches the mailbox a single time, since onetime keeps the loop from going on, and returns
    /// the messages of that fetch.
    /// </summary>
    static List<BXNotificationMessage> Mail(Client client)
    {
        client.CallAndCollectEvents(user => BXManager.StartNotificationLoop(user, onetime: true));
        return client.GetReceived<List<BXNotificationMessage>>();
    }

    /// <summary>
    /// Gives both players level 700 before Bora searches. Exactly one opponent is allowed in the
    /// answer, so Bora finding herself as well would fail here.
    /// </summary>
    BXUser FindAda()
    {
        var level = new Dictionary<string, string> { ["level"] = "700" };
        ada.CallAndCollectEvents(user => user.profile_scores.UpdateScores(level));
        bora.CallAndCollectEvents(user => user.profile_scores.UpdateScores(level));
        bora.CallAndCollectEvents(user => user.FindOpponents());
        return Assert.Single(bora.GetReceived<List<BXUser>>());
    }

    [Fact]
    public void Players_find_each_other_and_become_friends()
    {
        var found = FindAda();
        Assert.Equal(ada.User.id, found.id);
        Assert.Equal("Ada", found.attribs["name"]);
        Assert.Equal(700, found.profile_scores.scores["level"]);
        Assert.Equal("OnFriendRequestsSent(1, none)", bora.CallAndCollectEvents(user => user.SendFriendRequests([found])));

        // Ada's mailbox must hold this request and nothing else; the reply below needs the parsed
        // request object, not just an id.
        var request = Assert.IsType<BXFriendRequest>(Assert.Single(Mail(ada)).data);
        Assert.Equal(bora.User.id, request.sender!.id);
        Assert.Equal("Bora", request.sender.attribs["name"]);
        ada.CallAndCollectEvents(user => user.FriendRequestReply(request));
        // One reply makes a friendship that both sides see, so each player's list must hold the
        // other.
        foreach (var (one, other) in new[] { (ada, bora), (bora, ada) })
        {
            one.CallAndCollectEvents(user => user.FetchFriends());
            Assert.Equal(other.User.id, Assert.Single(one.GetReceived<List<BXFriend>>()).id);
        }
    }

    /// <summary>
    /// Bora owns 5 units and Ada asks for 3. The request travels through Bora's mailbox, her reply
    /// through Ada's, and in the end Ada has 3 and Bora 5 - 3 = 2.
    /// </summary>
    [Fact]
    public void Players_help_each_other_out()
    {
        ada.CallAndCollectEvents(_ => new BXInventory().Refresh());   // the catalogue of all items
        var thing = ada.GetReceived<BXInventory>().Items[0];
        bora.CallAndCollectEvents(user => new BXUserInventory(user).AcquireItem(thing.Id, 5));
        // Whole numbers come back from JSON as long, so the quantity is written and later compared
        // as 3L.
        var giftItem = new BXGiftItem { attribs = { ["item"] = thing.IdToString(), ["quantity"] = 3L } };
        var recipient = new Dictionary<string, string> { ["mode"] = "username", ["id"] = bora.User.id! };
        Assert.StartsWith("OnNewGiftRequestSuccess",
            ada.CallAndCollectEvents(user => user.SendGiftRequest([giftItem], BXGiftRequestTarget.USERS, [recipient])));

        var request = Assert.IsType<BXGiftRequest>(Assert.Single(Mail(bora)).data);
        Assert.StartsWith("OnGiftReplySuccess", bora.CallAndCollectEvents(user => user.GiftRequestReply(request)));

        // A gift has the same class as a request, and only dir tells them apart.
        var gift = Assert.IsType<BXGiftRequest>(Assert.Single(Mail(ada)).data);
        Assert.Equal(BXGiftRequestDirection.GIFT_REPLY, gift.dir);
        Assert.Equal(bora.User.id, gift.sender!.id);
        Assert.Equal(3L, gift.items[0].attribs["quantity"]);
        foreach (var (player, units) in new[] { (ada, 3), (bora, 2) })
        {
            // A new inventory object is refreshed for each player, so the units are those the
            // services hold.
            player.CallAndCollectEvents(user => new BXUserInventory(user).Refresh());
            Assert.Equal(units, player.GetReceived<BXUserInventory>().items[thing.Id].units);
        }
    }

    [Fact]
    public void Players_talk_in_a_channel()
    {
        // Joins in two steps: JoinChat fetches the connection data, then a ChatPlayer connects
        // with it. Connecting need not raise an event, hence minEvents 0; the sign of success is
        // the player's own nick among the users, and waiting for it keeps later steps from running
        // ahead of the join.
        ChatPlayer Enter(Client client)
        {
            client.CallAndCollectEvents(user => BXManager.JoinChat(user));
            var player = new ChatPlayer(client.GetReceived<ChatConnectionInfo>());
            client.CallAndCollectEvents(_ => player.Connect(), minEvents: 0);
            client.RunUntil(() => player.Users.Any(user => user.Nick == player.nick));
            return player;
        }
        var first = Enter(ada);
        var second = Enter(bora);
        // The first player entered an empty channel, so wait until the newcomer is visible there
        // too.
        ada.RunUntil(() => first.Users.Count() == 2);
        ada.CallAndCollectEvents(_ => first.PostBroadcastMessage("Anybody up for a match? é"), minEvents: 0);
        // The sender's call returns before delivery, so the receiving client is run until the line
        // arrives.
        bora.RunUntil(() => second.ReceivedMessages.Count == 1);
        Assert.Equal(ChatMsgType.BROADCAST, second.ReceivedMessages[0].type);
        Assert.Equal(first.nick, second.ReceivedMessages[0].sender!.Nick);
        Assert.Equal("Anybody up for a match? é", second.ReceivedMessages[0].message_text);

        // The private answer goes to the sender object taken from the received message, which
        // proves it usable as an address.
        bora.CallAndCollectEvents(_ => second.PostP2PMessage(second.ReceivedMessages[0].sender!, "Me!"), minEvents: 0);
        ada.RunUntil(() => first.ReceivedMessages.Count == 1);
        Assert.Equal(ChatMsgType.P2P, first.ReceivedMessages[0].type);
        Assert.Equal("Me!", first.ReceivedMessages[0].message_text);

        // Stays null until the history event arrives, which is what the wait below looks for.
        List<ChatMessage>? earlier = null;
        ada.CallAndCollectEvents(_ =>
        {
            ChatHandler.OnMsgHistoryReceived.Add(lines => earlier = lines);
            first.RequestHistory(first.channels[0]);
        }, minEvents: 0);
        ada.RunUntil(() => earlier != null);
        // Two messages were sent, but the history holds just the broadcast; the private answer is
        // not part of it.
        Assert.Equal(first.nick, Assert.Single(earlier!).sender!.Nick);
    }

    /// <summary>Checks that game and services understand each other's requests and answers.</summary>
    [Fact]
    public void The_services_answer_each_question()
    {
        // The questions below share this inventory and work on its contents one after another.
        var inventory = new BXUserInventory(ada.User);
        // Makes a call as Ada and returns the object of the asked type that its event delivered.
        T Get<T>(Action<BXUser> call)
        {
            ada.CallAndCollectEvents(call);
            return ada.GetReceived<T>();
        }

        var league = Get<List<BXLeague>>(user => BXManager.FetchRunningLeagues(user))[0];
        // The league's own configuration names a leaderboard, whose id then serves the board
        // questions.
        var boards = league.configs!.First(config => config.config_type == "leaderboards").config_data!;
        var board = ((JsonMap)boards[0]!).Get<string>("lb_id");
        var quest = Get<List<BXUserQuestProgress>>(user => user.FetchQuests())[0];
        var item = Get<BXInventory>(_ => new BXInventory().Refresh()).Items[0].Id;
        // The order matters: AcquireItem provides the units that are later credited, debited and
        // released, Refresh loads the entry that UpdateState looks up, and ClearInventory comes
        // after them.
        Action<BXUser>[] questions =
        [
            user => BXManager.FetchFutureLeagues(user),
            user => BXManager.FetchLeagueDetails(league.league_id!),
            user => league.JoinLeague(user),
            user => BXManager.FetchGlobalLeaderboards(LBType.LEVEL),
            user => BXManager.FetchGlobalLeaderboards(null, lb_id: board),
            user => user.FetchLeaderboards(lb_id: board),
            user => user.FetchMyLBEntry(board),
            user => user.FetchMyLBNearbyEntries(board),
            user => user.RefreshScores(),
            user => user.FindRandomOpponents(),
            user => BXManager.FetchAllAchievements(),
            user => user.FetchAchievements(),
            user => user.PostActivity("win", extra_data: []),
            user => BXManager.FetchAppActivityFeed(),
            user => user.FetchActivityInbox(),
            user => user.FetchActivityOutbox(),
            user => BXManager.FetchAllQuests(),
            user => quest.UpdateStatus("active"),
            user => quest.UpdateProgress(new Dictionary<string, double> { ["kills"] = 2 }),
            user => BXInventory.FetchGlobalItemDetails(item),
            user => BXInventory.FetchMultipleItems([item]),
            user => inventory.AcquireItem(item, 5),
            user => inventory.CreditItem(item),
            user => inventory.DebitItem(item),
            user => inventory.ReleaseItem(item),
            user => inventory.Refresh(),
            user => inventory.items[item].UpdateState(user, new Dictionary<string, string> { ["a"] = "1" }),
            user => inventory.ClearInventory([item]),
            user => BXManager.RegisterDeviceForPushNotifications(user, "d"),
            user => BXManager.UnregisterDeviceFromPushNotifications(user),
            user => BXManager.PostNotification(bora.User, "hello", new Dictionary<string, string> { ["x"] = "1" }),
            user => user.ListGiftRequests(),
            user => BXManager.InviteUsers(user, [new Dictionary<string, string> { ["mode"] = "email", ["id"] = "a@b" }]),
        ];
        // Select runs the calls one by one while the assertion walks through the results, and an
        // event whose text contains Fail or Error breaks the test.
        Assert.DoesNotContain(questions.Select(question => ada.CallAndCollectEvents(question)), result => result.Contains("Fail") || result.Contains("Error"));
        // Of all the questions, only the posted notification reaches Bora's mailbox.
        Assert.Equal("hello", Assert.Single(Mail(bora)).raw_msg!["msg"]);
    }
}
