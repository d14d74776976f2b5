/*
 * Plays clan stories with two games and one set of services, whose clock moves only when a test
 * moves it. Do makes a call and lets two seconds pass for the reply; PassTime covers news that a
 * game hears later, and WaitForChat covers chat messages, which no simulated second can bring.
 * Most stories begin with Meet, which leaves both players in one clan with their chats connected.
 * The small text helpers turn a game's own picture of the clan into a string, so a test can
 * compare what each player sees.
 */
using System.Diagnostics;

namespace Kestrova.Tests;

/// <summary>Two players share a clan over the real services.</summary>
public sealed class ClanLifeTests : TwoPlayerTest
{
    /// <summary>Seconds after which both games have heard all news of the clan.</summary>
    const int NewsDelay = 35;

    /// <summary>
    /// Reads the clan anew at each use, so it follows a restarted game or a changed membership. The
    /// player must be in a clan, or the callers' member access fails.
    /// </summary>
    static HV_Clan Clan(OnlinePlayer player) => player.Player.clan!;

    /// <summary>Lets time pass for the services and both games.</summary>
    void PassTime(int seconds)
    {
        // Goes in steps of one second, so that the services and both games advance side by side.
        // One big jump would let a game run far ahead of the clock that the services see.
        for (var second = 0; second < seconds; second++)
        {
            services.Clock.Move(TimeSpan.FromSeconds(1));
            ada.Run(1);
            bora.Run(1);
        }
    }

    /// <summary>Waits for the chat, which works in real time. Meanwhile, hardly any time passes for the services and both games.</summary>
    void WaitForChat(Func<bool> condition)
    {
        var clock = Stopwatch.StartNew();
        // The condition is tested before the first sleep, so a wait that is already over costs
        // nothing. Conditions may have effects: SendMessage passes one that sends.
        while (!condition())
        {
            Assert.True(clock.Elapsed < TestTimeout.Max, "The condition was never met.");
            Thread.Sleep(10);
            // Moves the services by the same single frame as the games, which keeps their clocks
            // together while the games still get steps in which to handle messages.
            services.Clock.Move(TimeSpan.FromSeconds(Time.SecondsPerFrame));
            ada.Run(Time.SecondsPerFrame);
            bora.Run(Time.SecondsPerFrame);
        }
    }

    /// <summary>
    /// Makes a call without naming the events it should bring. With minEvents 0 the recorder waits
    /// for none, so the two seconds afterwards are what lets the reply arrive. News for the other
    /// player may need a longer PassTime.
    /// </summary>
    void Do(OnlinePlayer player, Action<HV_AsyncMultiplayer> call)
    {
        player.CallAndCollectEvents(call, minEvents: 0);
        PassTime(2);
    }

    /// <summary>Ada founds an open clan, and Bora joins.</summary>
    void Meet()
    {
        Do(ada, online => online.CreateClan(new() { ["name"] = "Night Owls", ["membership"] = "open", ["tag"] = "OWL" }, null));
        // The tag was stored as "OWL" and is searched as "owl", so the search has to ignore case.
        // Single then fails on no match as well as on several.
        bora.CallAndCollectEvents(online => online.SearchClans(new() { ["tag"] = "owl" }, null, 0, null));
        var found = bora.GetReceived<List<HV_Clan>>().Single();
        Do(bora, online => online.SendClanJoinRequest(found, ClanRole.none, null, null));
        // Both chats must be connected before a test goes on, since a message sent earlier could
        // miss a listener.
        foreach (var player in new[] { ada, bora })
            WaitForChat(() => Clan(player).chatHandler is { IsConnected: true });

        PassTime(NewsDelay);
    }

    /// <summary>
    /// Keeps the order of the game's member list, so the expected texts check that order too: after
    /// the handover Bora, the new owner, stands before Ada.
    /// </summary>
    static string Members(OnlinePlayer player) => string.Join(", ", Clan(player).members.Select(member => $"{member.name} {member.clanRole}"));

    static string GetFeed(OnlinePlayer player) => string.Join(", ", Clan(player).activities.Activities.Select(activity => $"{activity.activityType}"));

    /// <summary>
    /// Takes only activities whose data is a message, so joins, promotions and item requests don't
    /// show up in the talk.
    /// </summary>
    static string Talk(OnlinePlayer player) => string.Join(", ", Clan(player).activities.Activities
        .Select(activity => activity.data).OfType<HV_ClanActivityMessage>().Select(message => $"{message.user!.name}: {message.message}"));

    [Fact]
    public void The_leader_of_a_clan_can_hand_it_over()
    {
        Meet();
        Do(ada, online => online.PromoteClanMember(bora.Id, ClanRole.co_leader, null));
        PassTime(NewsDelay);
        Assert.Equal("Ada owner, Bora co_leader", Members(bora));
        Assert.Equal(ClanRole.co_leader, bora.Player.user.clanRole);
        // The role given here is the one that Ada keeps afterwards: she becomes a rookie while
        // Bora becomes the owner.
        Do(ada, online => online.TransferClanOwnership(bora.Id, ClanRole.rookie, null));
        PassTime(NewsDelay);
        Assert.True(bora.Player.user.bIsClanOwner);
        Assert.False(ada.Player.user.bIsClanOwner);
        Assert.All([ada, bora], player =>
        {
            Assert.Equal("Bora owner, Ada rookie", Members(player));
            // Two joins are expected, as the founder's own entry counts like Bora's.
            Assert.Equal("CLAN_JOINED, CLAN_JOINED, CLAN_MEMBER_PROMOTED, CLAN_OWNERSHIP_TRANSFER", GetFeed(player));
        });
        Do(ada, online => online.LeaveClan(null));
        PassTime(NewsDelay);
        Assert.Null(ada.Player.clan);
        Assert.Equal("Bora owner", Members(bora));
    }

    /// <summary>
    /// Shows each request as pieces received out of pieces wanted, such as "Ada 2/5" after Bora has
    /// given 2 of 5.
    /// </summary>
    static string GetItemRequests(OnlinePlayer player) => string.Join(", ", Clan(player).activities.Activities.Select(activity => activity.data)
        .OfType<HV_ClanActivityItemRequested>().Select(request => $"{request.user!.name} {request.itemsReceived}/{request.quantity}"));

    /// <summary>How many pieces of armour the player has.</summary>
    static long GetKitCount(OnlinePlayer player) => player.Ask(online => online.UserInventory.GetItem(KitName)?.quantity ?? 0);

    const string KitName = "ReactiveArmor";

    /// <summary>
    /// Sends a message as soon as the player can write: not while the chat reconnects, or just after the game has greeted somebody. Then waits until
    /// <paramref name="listeners"/> have received the message, since the chat works in real time.
    /// </summary>
    void SendMessage(OnlinePlayer player, string text, params OnlinePlayer[] listeners)
    {
        // The attempt to send is itself the condition: it is repeated until it returns true, and
        // the loop ends there, so the text goes out once.
        WaitForChat(() => Clan(player).SendChatMessage(text));
        // Looks for the text anywhere in the talk, so a text must be new to the test, or an older
        // message would end the wait. Without listeners nothing is awaited.
        foreach (var listener in listeners)
            WaitForChat(() => Talk(listener).Contains(text));

        PassTime(5);
    }

    void Give(OnlinePlayer player, int count)
    {
        // Answers the last request in the player's own feed, and fails if there is none. The
        // player's game must therefore have heard of the request first, which is why callers let
        // NewsDelay pass.
        var request = Clan(player).activities.Activities.Select(activity => activity.data).OfType<HV_ClanActivityItemRequested>().Last();
        Do(player, online => online.ReplyItemRequest(HV_GlobalInventory.CreateItem(KitName, count)!, request, null));
    }

    [Fact]
    public void Members_talk_and_help_and_miss_nothing_while_they_are_away()
    {
        Meet();
        Do(bora, online => online.TransferItemGlobalToUserInventory(HV_GlobalInventory.CreateItem(KitName, 9)!, null));
        Do(ada, online => online.SendItemRequests(HV_GlobalInventory.CreateItem(KitName, 5)!, BXGiftRequestTarget.CLAN, 86400, null));
        SendMessage(ada, "Who has some armour?", bora);
        PassTime(NewsDelay);
        Assert.Equal("Ada 0/5", GetItemRequests(bora));
        Give(bora, 2);
        SendMessage(bora, "Here you are", ada);
        PassTime(NewsDelay);
        Assert.Equal("Ada 2/5", GetItemRequests(ada));
        Assert.Equal(2, GetKitCount(ada));
        Assert.Equal(7, GetKitCount(bora));
        // A direct transfer, outside any request. Bora goes from 9 - 2 = 7 to 6 and Ada from 2 to
        // 3, while the request stays at 2/5.
        Do(bora, online => online.TransferItemFromUserToUserInventory(KitName, 1, ada.Id, null));
        // Ada's game loads her inventory again before the count is read, as the transfer was made
        // in Bora's game.
        Do(ada, online => online.LoadUserInventory(null));
        Assert.Equal(3, GetKitCount(ada));
        Assert.Equal(6, GetKitCount(bora));
        Assert.All([ada, bora], player => Assert.Equal("Ada: Who has some armour?, Bora: Here you are", Talk(player)));

        Do(ada, online => online.SendItemRequests(HV_GlobalInventory.CreateItem(KitName, 3)!, BXGiftRequestTarget.CLAN, 300000, null));
        PassTime(NewsDelay);
        // From here Ada's game is closed, so it hears nothing of the gift and the messages below
        // until it is started again.
        ada.Dispose();
        services.Clock.Move(TimeSpan.FromDays(2));
        bora.Run(300);
        Give(bora, 3);
        // Each post waits for an event before the next one goes out. The 20 posts stand between
        // the old talk and the new message, and all must be there after the restart.
        for (var i = 0; i < 20; i++)
            bora.CallAndCollectEvents(online => online.PostClanMessage(new() { ["customData"] = $"{i}" }, null));

        // No listener is named, because Ada's game is closed and couldn't receive the message.
        SendMessage(bora, "Are you there?");
        var giftsWhileAwayCount = 0;
        ada = new(services, ada);
        // Adds the listener through the player, so that it belongs to her new game, and steps no
        // frame while doing so.
        ada.CallAndCollectEvents(_ => HV_AsyncMultiplayer.OnClanMissedDonationNotification.Add(gifts => giftsWhileAwayCount += gifts.Count), minEvents: 0);
        WaitForChat(() => Clan(ada).chatHandler is { IsConnected: true } && Talk(ada).Contains("Are you there?"));
        PassTime(NewsDelay);
        // Counts gifts and not pieces: Bora's one gift of 3 gives 1 here, and raises Ada's armour
        // from 3 to 6 below.
        Assert.Equal(1, giftsWhileAwayCount);
        Assert.Equal(6, GetKitCount(ada));
        Assert.EndsWith("Ada 3/3", GetItemRequests(ada));
        Assert.Equal(20, Clan(ada).activities.GetActivities(ActivityType.CLAN_MSG).Count);
        Assert.Contains("Bora: Are you there?", Talk(ada));
        Assert.Contains("Who has some armour?, Bora: Here you are", Talk(ada));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_player_who_asks_to_join_hears_the_answer(bool isWelcome)
    {
        Do(ada, online => online.CreateClan(new() { ["name"] = "Night Owls", ["membership"] = "closed" }, null));
        // Bora's game hasn't loaded the clan, so the request is made with an object that holds
        // just the id and the privacy.
        var clan = new HV_Clan { id = Clan(ada).id, privacy = ClanPrivacy.closed };
        Do(bora, online =>
        {
            // Bora hears the answer by polling, so this starts before the request. The later wait
            // of 2 * 35 = 70 seconds is twice the value passed here.
            online.StartPollingNotifications(NewsDelay, null);
            online.SendClanJoinRequest(clan, ClanRole.none, null, null);
        });
        Do(ada, online => online.GetClanJoinRequests(null));
        var requests = Clan(ada).requests.requestList;
        Assert.Equal("Bora", requests.Single().name);
        Assert.Equal(1, Clan(ada).PendingJoinRequests);
        // The same list goes in as either the accepted or the refused players, and the other list
        // stays empty.
        Do(ada, online => online.RespondClanJoinRequests(ClanRole.co_leader, isWelcome ? requests : [], isWelcome ? [] : requests, null));
        Assert.Equal(0, Clan(ada).PendingJoinRequests);
        PassTime(2 * NewsDelay);
        Assert.Equal(isWelcome ? "Ada owner, Bora co_leader" : "Ada owner", Members(ada));
        Assert.Equal(isWelcome ? ClanRole.co_leader : ClanRole.none, bora.Player.user.clanRole);
        // A refused player isn't a member, so there is nobody to remove.
        if (!isWelcome)
            return;

        Do(ada, online => online.RemoveClanMember(bora.Id, null));
        PassTime(NewsDelay);
        Assert.Null(bora.Player.clan);
        Assert.Equal("Ada owner", Members(ada));
    }

    [Fact]
    public void An_invited_player_joins_at_once()
    {
        Do(ada, online => online.CreateClan(new() { ["name"] = "Night Owls", ["membership"] = "invite" }, null));
        var clan = new HV_Clan { id = Clan(ada).id, privacy = ClanPrivacy.invite };
        // Without the id of an invite the request doesn't let Bora in, as the next line checks.
        Do(bora, online => online.SendClanJoinRequest(clan, ClanRole.none, null, null));
        Assert.Null(bora.Player.clan);
        Do(ada, online => Clan(ada).ToBackend().SendInvites(online.CurrentPlayerUser!, [new Dictionary<string, string> { ["mode"] = "username", ["id"] = bora.Id }]));
        var invite = "";
        Do(bora, online =>
        {
            // The listener is added before the invites are asked for, and keeps the id that the
            // second request needs.
            Events.Groups.Clan.OnClanInvitesRetrieved.Add((_, invites, _) => invite = $"{invites.Single().id}");
            BXClan.ListClanInvites(online.CurrentPlayerUser!);
        });
        Do(bora, online => online.SendClanJoinRequest(clan, ClanRole.none, invite, null));
        PassTime(2);
        Assert.Equal("Ada owner, Bora member", Members(bora));
    }

    [Fact]
    public void A_clan_shares_what_it_stores_and_has_reached()
    {
        Meet();
        Do(ada, online => online.UpdateClanSavedData(new() { ["a"] = "1", ["b"] = "2" }, bOverWriteAll: false, null));
        Do(bora, online => online.GetClanSavedData(Clan(bora), null, null));
        Do(bora, online => online.UpdateClanSavedData(new() { ["b"] = "3" }, bOverWriteAll: false, null));
        // Fetches "b" alone. That "a" is still there shows that neither Bora's partial write nor
        // this partial read drops the other keys.
        Do(ada, online => online.GetClanSavedData(Clan(ada), ["b"], null));
        Assert.Equal("1", Clan(ada).savedData["a"]);
        Assert.Equal("3", Clan(ada).savedData["b"]);

        // "+7" on a score that wasn't set before gives 7, which Bora's game reads back.
        Do(ada, online => online.UpdateClanProfileScores(new Dictionary<string, string> { ["hp"] = "+7" }, null, null));
        Do(bora, online => online.GetClanProfileScores(Clan(bora), null));
        Do(ada, _ => ada.Player.UpdateClanExistingEventsData("event", "half"));
        Do(bora, online => online.GetClanInfo(Clan(bora).id, null));
        Assert.Equal(7, Clan(bora).profileScores["hp"]);
        Assert.Equal("half", bora.Ask(online => online.GetExistingClanEventsData("event")));

        Do(ada, online => online.AcquireLock(29, null));
        // Ada already holds the lock, so Bora's attempt leaves it with her: his game sees it as
        // locked, and names Ada.
        Do(bora, online => online.AcquireLock(30, null));
        Assert.True(Clan(ada).IsLockedByYou);
        Assert.True(Clan(bora).IsLocked);
        Assert.Equal("Ada", Clan(bora).lockData!.user!.name);
        // Nobody releases the lock; the passing time alone ends it.
        PassTime(70);
        Assert.False(Clan(bora).IsLocked);
    }

    [Fact]
    public void The_chat_comes_back_with_the_services_and_opens_no_strange_channel()
    {
        ada.CallAndCollectEvents(online => online.CreateClan(new() { ["name"] = "Night Owls" }, null), minEvents: 2);
        // Ada's game keeps running for 60 seconds while the services are away, so it has to notice
        // the loss and connect again by itself.
        services.Restart(meanwhile: () => ada.Run(60));
        WaitForChat(() => Clan(ada).chatHandler is { IsConnected: true });

        var refusedChannel = "";
        ada.CallAndCollectEvents(online =>
        {
            HV_AsyncMultiplayer.OnJoinChatServerFailureEvent.Add((_, channel, _) => refusedChannel = channel);
            online.JoinChatChannel("elsewhere", null);
        }, minEvents: 0);
        // The refusal comes over the chat in real time, so it is awaited here and not by
        // minEvents. If the channel were opened, this would end in the timeout's failure.
        WaitForChat(() => refusedChannel == "elsewhere");
    }
}
