/*
 * Plays through the life of a clan, from its founding to its deletion, with LocalServices
 * answering instead of prepared texts. The constructor starts the services and lets Ada and Bora
 * enter; each test then founds a clan as Ada and lets the two act in turn. CallAndCollectEvents
 * runs a call as one player and returns the events as text, while GetReceived gives the object
 * that came with them. Steps build on the membership, roles and locks left by earlier ones, so
 * their order matters.
 */
namespace Kestrova.Tests;

/// <summary>A clan of two players, each with a game, over the real services.</summary>
public sealed class ClanMeetingTests : IDisposable
{
    readonly LocalServices services = new();
    readonly Client ada;
    readonly Client bora;

    public ClanMeetingTests()
    {
        ada = new Client(services).Enter("Ada");
        bora = new Client(services).Enter("Bora");
    }

    public void Dispose()
    {
        // The clients use the services, so they are closed first.
        ada.Dispose();
        bora.Dispose();
        services.Dispose();
    }

    /// <summary>
    /// Founds the clan as Ada, who becomes its owner, and returns her object for it. With "open"
    /// others join at once, with "closed" joining leaves a request.
    /// </summary>
    BXClan CreateClan(string membership)
    {
        Assert.StartsWith("OnClanCreated", ada.CallAndCollectEvents(user => BXClan.Create(user, new()
        { ["name"] = "Night Owls", ["membership"] = membership, ["attributes"] = new JsonMap { ["tag"] = "OWL" } })));
        return ada.GetReceived<BXClan>();
    }

    /// <summary>
    /// Names a player the way another one refers to them, by mode and id, without sharing the
    /// client's own user object.
    /// </summary>
    static BXUser ToUser(Client client) => new("username", client.User.id);

    /// <summary>
    /// Asks the services anew through Ada instead of reading the clan object, so it shows what is
    /// really stored. The result lists names with roles, such as "Ada owner, Bora rookie".
    /// </summary>
    string Members(BXClan clan)
    {
        ada.CallAndCollectEvents(_ => clan.ListMembers());
        return string.Join(", ", ada.GetReceived<OrderedDictionary<BXUser, string?>>().Select(member => $"{member.Key.attribs["name"]} {member.Value}"));
    }

    [Fact]
    public void A_clan_is_founded_joined_led_and_left()
    {
        var clan = CreateClan("open");
        // The tag was stored as "OWL", so the search must ignore case.
        bora.CallAndCollectEvents(_ => BXClan.Search(new Dictionary<string, string> { ["tag"] = "owl", ["npc"] = "False" }));
        var found = Assert.Single(bora.GetReceived<List<BXClan>>());
        // This is Bora's own object for the clan, and she makes her later calls through it.
        Assert.Equal(clan.id, found.id);
        Assert.Equal("Night Owls", found.name);
        Assert.Equal(ada.User.id, found.owner!.attribs["username"]);
        Assert.StartsWith("OnClanJoined", bora.CallAndCollectEvents(user => found.Join(user)));
        Assert.Equal("Ada owner, Bora rookie", Members(clan));

        // A rookie may not promote anyone, herself included. Only the start of the text is
        // compared, up to the error code.
        Assert.StartsWith("OnClanPromotionFailed(-40002", bora.CallAndCollectEvents(user => found.PromoteMember(user, "co_leader")));
        Assert.StartsWith("OnClanPromotionSucceeded", ada.CallAndCollectEvents(_ => clan.PromoteMember(ToUser(bora), "co_leader")));
        Assert.Equal("Ada owner, Bora co_leader", Members(clan));
        Assert.StartsWith("OnClanOwnershipTransferred", ada.CallAndCollectEvents(_ => clan.TransferOwnership(ToUser(bora))));
        // The transfer also changes the owner in Ada's object, without fetching the clan again.
        Assert.Equal(bora.User.id, clan.owner!.attribs["username"]);

        Assert.StartsWith("OnClanLeft", bora.CallAndCollectEvents(user => found.Leave(user)));
        // Bora was the owner when she left, so ownership has gone back to the remaining member.
        Assert.Equal("Ada owner", Members(clan));
        ada.CallAndCollectEvents(_ => clan.FetchActivities());
        // The oldest come first, and founding the clan counts as Ada's joining. The refused
        // promotion left no record. Taking four leaves out what Bora's leaving may have added.
        Assert.Equal(["CLAN_JOINED", "CLAN_JOINED", "CLAN_MEMBER_PROMOTED", "CLAN_OWNERSHIP_TRANSFER"],
            ada.GetReceived<List<BXActivityRecord>>().Select(activity => activity.activity_type).Take(4));
    }

    [Fact]
    public void A_closed_clan_lets_in_whom_it_wants()
    {
        var clan = CreateClan("closed");
        // The id alone is enough to join, so Bora needs no search.
        var requestedClan = new BXClan(clan.IdToString());
        bora.CallAndCollectEvents(user => requestedClan.Join(user));
        // Joining a closed clan makes her no member yet; the owner finds her request here.
        ada.CallAndCollectEvents(user => clan.ListMembershipRequests(user));
        var request = Assert.Single(ada.GetReceived<List<BXClanMembershipRequest>>());
        Assert.Equal("Bora", request.user!.attribs["name"]);
        // Accepting the request also sets the role, so Bora becomes a member and not a rookie as
        // in an open clan.
        Assert.StartsWith("OnClanMembershipsUpdated", ada.CallAndCollectEvents(user => clan.UpdateMemberships(user, "member", [request], null)));
        Assert.Equal("Ada owner, Bora member", Members(clan));
        // She has to be outside again before the invitation below can bring her back.
        Assert.StartsWith("OnClanMemberRemoved", ada.CallAndCollectEvents(_ => clan.RemoveMember(ToUser(bora))));

        List<IReadOnlyDictionary<string, string>> invitedUsers = [new Dictionary<string, string> { ["mode"] = "username", ["id"] = bora.User.id! }];
        Assert.StartsWith("OnClanInvitesSent", ada.CallAndCollectEvents(user => clan.SendInvites(user, invitedUsers)));
        bora.CallAndCollectEvents(user => BXClan.ListClanInvites(user));
        var invite = Assert.Single(bora.GetReceived<List<BXGroupInvite>>());
        Assert.Equal(clan.id, invite.group!.id);
        Assert.Equal("Night Owls", invite.group.name);
        // The first "none" is a membership request: an invited player needs none.
        Assert.EndsWith("none, none)", bora.CallAndCollectEvents(user => ((BXClan)invite.group).Join(user, $"{invite.id}")));
        // The role is left open, as only the joining matters here.
        Assert.StartsWith("Ada owner, Bora", Members(clan));
    }

    /// <summary>Checks that game and services understand each other's requests and answers.</summary>
    [Fact]
    public void A_clan_shares_what_it_has()
    {
        var clan = CreateClan("open");
        // Wallet and inventory are tied to Ada's clan object and keep their own amounts, which are
        // compared at the end.
        var wallet = new BXGroupWallet(clan);
        var inventory = new BXGroupInventory(clan);
        // Bora joins because later calls make her an admin, send her an item and let her lock the
        // clan.
        bora.CallAndCollectEvents(user => new BXClan(clan.IdToString()).Join(user));
        ada.CallAndCollectEvents(_ => new BXInventory().Refresh());
        // The item must be one the services know; any will do, so the first is taken.
        var item = ada.GetReceived<BXInventory>().Items[0].Id;
        ada.CallAndCollectEvents(_ => Groups.Manager.ListFactions());
        var faction = ada.GetReceived<List<BXFaction>>()[0];
        ada.CallAndCollectEvents(_ => Groups.Manager.ListClans());
        var shippedClan = ada.GetReceived<List<BXClan>>()[0];   // one of the clans that exist before the first player
        // The calls run in this order and depend on it: money and items are credited before they
        // are spent, and the item's state is changed after the credit has put it into the
        // inventory. Since these are lambdas, inventory.items[item] is looked up only when its
        // turn comes.
        Action<BXUser>[] calls =
        [
            _ => shippedClan.ListMembers(),
            _ => Groups.Manager.GetClanDetails(clan),
            _ => BXClan.ListAvailablePermissions(),
            _ => BXClan.ListAvailableRoles(),
            _ => BXClan.ListClanConfigs(),
            _ => BXClan.ListConfigDetails("limits"),
            _ => clan.ListAdmins(),
            user => BXClan.FetchUserTrailForAllClans(user),
            user => clan.PostActivity(user, "clan_msg", extra_data: new() { ["customData"] = "Hi" }),
            user => clan.PostMessage(user, new() { ["customData"] = "Hi" }),
            user => clan.Update(user, new() { ["description"] = "We see at night." }),
            user => clan.AddAdmins(user, [new Dictionary<string, string> { ["mode"] = "username", ["id"] = bora.User.id! }]),
            user => clan.RemoveAdmins(user, [new Dictionary<string, string> { ["mode"] = "username", ["id"] = bora.User.id! }]),
            _ => wallet.Credit(new Dictionary<string, float> { ["gold"] = 5 }),
            _ => wallet.Debit(new Dictionary<string, float> { ["gold"] = 2 }),
            _ => wallet.Refresh(),
            user => clan.scores.UpdateScores(user, new Dictionary<string, string> { ["wins"] = "+2" }),
            user => clan.scores.Refresh(user),
            user => clan.UpdateGroupState(user, new Dictionary<string, string> { ["plan"] = "é" }),
            user => clan.FetchGroupState(user),
            _ => clan.ListGroupStateKeys(),
            user => inventory.CreditItem(user, item, 3),
            user => inventory.items[item].UpdateState(clan, user, new Dictionary<string, string> { ["a"] = "1" }),
            user => inventory.TransferItem(user, "user", bora.User.id!, item),
            user => inventory.DebitItem(user, item),
            user => inventory.Refresh(user),
            user => clan.Lock(user, 30),
            _ => Groups.Manager.GetFactionDetails(faction),
            user => faction.Join(user),
            user => faction.PostMessage(user, null),
            _ => Groups.Manager.FetchFactionActivities(faction),
            user => faction.Leave(user),
        ];
        // Select is lazy, so the calls are made here, one after the other, while the assertion
        // goes through the results.
        Assert.DoesNotContain(calls.Select(call => ada.CallAndCollectEvents(call)), result => result.Contains("Fail") || result.Contains("Error"));
        // 5 credited - 2 debited = 3.
        Assert.Equal(3, wallet.get("gold"));
        // "+2" adds to the score, which starts from nothing.
        Assert.Equal(2, clan.scores.scores["wins"]);
        // 3 credited - 1 transferred - 1 debited = 1, as calls without a number move a single
        // unit.
        Assert.Equal(1, inventory.items[item].units);
        Assert.Equal("We see at night.", clan.description);

        // Ada's lock from the list above still holds, so Bora is refused until Ada unlocks.
        Assert.StartsWith("OnGroupLockFailed(-40007", bora.CallAndCollectEvents(user => clan.Lock(user)));
        ada.CallAndCollectEvents(user => clan.Unlock(user));
        Assert.StartsWith("OnGroupLockSuccess", bora.CallAndCollectEvents(user => clan.Lock(user)));
        // Bora still holds the lock and is still a member, yet the forced deletion by the owner
        // goes through.
        Assert.StartsWith("OnClanDeleted", ada.CallAndCollectEvents(user => clan.Delete(user, force: true)));
    }
}
