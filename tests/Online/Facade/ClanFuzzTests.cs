using System.Diagnostics;

namespace Kestrova.Tests;

/// <summary>Four players of a clan act at random, and restart their games at any moment.</summary>
public sealed class ClanFuzzTests : IDisposable
{
    const string KitName = "ReactiveArmor";
    const int Rounds = 60;

    /// <summary>Seconds after which all games have heard all news of the clan.</summary>
    const int NewsDelay = 100;

    /// <summary>How long a round waits for its chat message. Short, since members who were just removed from the clan never receive it.</summary>
    static readonly TimeSpan maxMessageDelay = TimeSpan.FromSeconds(2);

    readonly LocalServices services = new();
    readonly OnlinePlayer[] players;

    public ClanFuzzTests() => players = [.. new[] { "Ada", "Bora", "Cem", "Dila" }.Select(name => StartPolling(new(services, name)))];

    public void Dispose()
    {
        foreach (var player in players)
            player.Dispose();

        services.Dispose();
    }

    /// <summary>Makes the player's game poll the mailbox.</summary>
    static OnlinePlayer StartPolling(OnlinePlayer player)
    {
        player.CallAndCollectEvents(online => online.StartPollingNotifications(20, null), minEvents: 0);
        return player;
    }

    void PassTime(int seconds)
    {
        for (var second = 0; second < seconds; second++)
        {
            services.Clock.Move(TimeSpan.FromSeconds(1));
            foreach (var player in players)
                player.Run(1);

            Thread.Sleep(1);   // gives the chat's messages real time to arrive
        }
    }

    /// <summary>Waits for messages of the chat, which arrive in real time. Meanwhile, hardly any time passes for the services and the games.</summary>
    void WaitForChat(Func<bool> condition, TimeSpan timeout)
    {
        var clock = Stopwatch.StartNew();
        while (!condition() && clock.Elapsed < timeout)
        {
            Thread.Sleep(10);
            services.Clock.Move(TimeSpan.FromSeconds(Time.SecondsPerFrame));
            foreach (var player in players)
                player.Run(Time.SecondsPerFrame);
        }
    }

    /// <summary>True also for players who can't receive the message now.</summary>
    static bool HasReceived(OnlinePlayer player, string message) =>
        player.Player.clan is not { chatHandler.IsConnected: true, chatChannel: { } channel } || channel.messages.Exists(received => received.message == message);

    static HV_Item Kits(int count) => HV_GlobalInventory.CreateItem(KitName, count)!;

    /// <summary>Does something at random. Much of it isn't allowed, or makes no sense. Returns what was said in the chat, if anything.</summary>
    static string? Act(HV_AsyncMultiplayer online, HV_Clan clan, string other, Random random)
    {
        switch (random.Next(10))
        {
            case 0: online.LeaveClan(null); break;
            case 1: online.PromoteClanMember(other, random.Next(2) == 0 ? ClanRole.member : ClanRole.co_leader, null); break;
            case 2: online.DemoteClanMember(other, ClanRole.rookie, null); break;
            case 3: online.TransferClanOwnership(other, ClanRole.member, null); break;
            case 4: online.RemoveClanMember(other, null); break;
            case 5: online.SendItemRequests(Kits(5), BXGiftRequestTarget.CLAN, 86400, null); break;
            case 6:
                if (clan.activities.Activities.Select(activity => activity.data).OfType<HV_ClanActivityItemRequested>().FirstOrDefault(activity => activity.CanDonate) is { } wish)
                    online.ReplyItemRequest(Kits(random.Next(1, 4)), wish, null);

                break;
            case 7: online.UpdateClan(new() { ["description"] = $"{random.Next()}" }, null); break;
            default:
                var message = $"{random.Next()}";
                return clan.SendChatMessage(message) ? message : null;
        }

        return null;
    }

    /// <summary>How much armour each member of the clan has, as the member's game knows it.</summary>
    string GetArmourCounts() =>
        string.Join(", ", players.Where(player => player.Player.clan != null).Select(player => player.Ask(online => online.UserInventory.GetItem(KitName)?.quantity)));

    static string View(HV_Clan clan)
    {
        var news = clan.activities.Activities.Select(activity => activity.data).ToList();
        return $"""
            {string.Join(", ", clan.members.Select(member => $"{member.name} {member.clanRole}").Order())}, led by {clan.owner!.name}: {clan.description}
            {string.Join(", ", news.OfType<HV_ClanActivityItemRequested>().Select(wish => $"{wish.user!.name} {wish.itemsReceived}").Order())}
            {string.Join(", ", news.OfType<HV_ClanActivityMessage>().Where(message => message.ChatMessage != null).Select(message => message.message).Order())}
            """;
    }

    /// <summary>The different views that the members have of their clan.</summary>
    string[] Views => [.. players.Select(player => player.Player.clan).OfType<HV_Clan>().Select(View).Distinct()];

    [Theory, InlineData(1), InlineData(2)]
    public void Whatever_members_do_in_the_end_they_all_know_the_same(int seed)
    {
        var random = new Random(seed);
        players[0].CallAndCollectEvents(online => online.CreateClan(new() { ["name"] = "Night Owls" }, null), minEvents: 2);
        var open = new HV_Clan { id = players[0].Player.clan!.id, privacy = ClanPrivacy.open };
        foreach (var player in players[1..])
            player.CallAndCollectEvents(online => online.SendClanJoinRequest(open, ClanRole.none, null, null));

        PassTime(40);
        foreach (var player in players)
            player.CallAndCollectEvents(online => online.TransferItemGlobalToUserInventory(Kits(50), null), minEvents: 2);

        for (var round = 0; round < Rounds; round++)
        {
            var index = random.Next(players.Length);
            var other = players[random.Next(players.Length)].Id;
            if (random.Next(10) == 0)
                players[index] = StartPolling(new(services, players[index]));
            else
            {
                string? message = null;
                players[index].CallAndCollectEvents(online =>
                {
                    if (HV_Player.Current!.clan is { } clan)
                        message = Act(online, clan, other, random);
                    else
                        online.SendClanJoinRequest(open, ClanRole.none, null, null);
                }, minEvents: 0);
                if (message != null)
                    WaitForChat(() => players.All(player => HasReceived(player, message)), maxMessageDelay);
            }

            PassTime(random.Next(1, 6));
        }

        PassTime(NewsDelay);
        WaitForChat(() => Views.Length == 1, TestTimeout.Max);
        var armourCounts = GetArmourCounts();
        foreach (var player in players)
            player.CallAndCollectEvents(online => online.LoadUserInventory(null), minEvents: 2);

        Assert.Equal(GetArmourCounts(), armourCounts);
        Assert.Single(Views);
        Assert.All(players, player => Assert.Equal(player.Player.clan?.GetMember(player.Id)?.clanRole ?? ClanRole.none, player.Player.user.clanRole));
    }
}
