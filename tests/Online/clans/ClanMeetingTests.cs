/*
 * Takes a clan through founding, joining, leading, sharing and deletion, with Ada and Bora as
 * separate clients of the same services. Found lets Ada create the clan and returns her object for
 * it, while Bora gets objects of her own through a search, an id or an invite. Hear makes a call
 * and returns the event as text, and Heard hands out its data. Members asks the services each
 * time, so it shows their state and not what a client remembers.
 */
namespace Kestrova.Tests;

/// <summary>A clan of two players, each with a game, over the real services.</summary>
public sealed class ClanMeetingTests : IDisposable
{
    readonly LocalServices services = new();
    readonly Client ada;
    readonly Client bora;

    public ClanMeetingTests() => (ada, bora) = (new Client(services).Enter("Ada"), new Client(services).Enter("Bora"));

    public void Dispose()
    {
        ada.Dispose();
        bora.Dispose();
        services.Dispose();
    }

    /// <summary>
    /// Ada is the founder and thus the owner, which the later calls for promotions, requests and
    /// removal depend on.
    /// </summary>
    BXClan Found(string membership)
    {
        Assert.StartsWith("OnClanCreated", ada.Hear(user => BXClan.Create(user, new()
        { ["name"] = "Night Owls", ["membership"] = membership, ["attributes"] = new JsonMap { ["tag"] = "OWL" } })));
        return ada.Heard<BXClan>();
    }

    /// <summary>
    /// A user known by id alone, as a player would name somebody else, without the login that the
    /// client's own user holds.
    /// </summary>
    static BXUser Named(Client client) => new("username", client.User.id);

    string Members(BXClan clan)
    {
        ada.Hear(_ => clan.ListMembers());
        return string.Join(", ", ada.Heard<OrderedDictionary<BXUser, string?>>().Select(one => $"{one.Key.attribs["name"]} {one.Value}"));
    }

    [Fact]
    public void A_clan_is_founded_joined_led_and_left()
    {
        var clan = Found("open");
        // The search for "owl" must find the tag "OWL", so case does not count.
        bora.Hear(_ => BXClan.Search(new Dictionary<string, string> { ["tag"] = "owl", ["npc"] = "False" }));
        var found = Assert.Single(bora.Heard<List<BXClan>>());
        Assert.Equal((clan.id, "Night Owls", ada.User.id), (found.id, found.name, found.owner!.attribs["username"]));
        Assert.StartsWith("OnClanJoined", bora.Hear(user => found.Join(user)));
        Assert.Equal("Ada owner, Bora rookie", Members(clan));

        // Bora is still a rookie and may not raise her own rank; the owner can do it with the same
        // role name.
        Assert.StartsWith("OnClanPromotionFailed(-40002", bora.Hear(user => found.PromoteMember(user, "co_leader")));
        Assert.StartsWith("OnClanPromotionSucceeded", ada.Hear(_ => clan.PromoteMember(Named(bora), "co_leader")));
        Assert.Equal("Ada owner, Bora co_leader", Members(clan));
        Assert.StartsWith("OnClanOwnershipTransferred", ada.Hear(_ => clan.TransferOwnership(Named(bora))));
        // The call also updates the owner in Ada's own clan object, without a new fetch.
        Assert.Equal(bora.User.id, clan.owner!.attribs["username"]);

        // Bora is the owner when she leaves, and the list afterwards shows that the clan falls
        // back to Ada.
        Assert.StartsWith("OnClanLeft", bora.Hear(user => found.Leave(user)));
        Assert.Equal("Ada owner", Members(clan));
        ada.Hear(_ => clan.FetchActivities());
        // The oldest activity comes first. Two CLAN_JOINED open the list though only Bora called
        // Join. Take leaves out what follows the transfer.
        Assert.Equal(["CLAN_JOINED", "CLAN_JOINED", "CLAN_MEMBER_PROMOTED", "CLAN_OWNERSHIP_TRANSFER"],
            ada.Heard<List<BXActivityRecord>>().Select(activity => activity.activity_type).Take(4));
    }

    [Fact]
    public void A_closed_clan_lets_in_whom_it_wants()
    {
        var clan = Found("closed");
        var asked = new BXClan(clan.IdToString());
        // In a closed clan, Join only files a request, which Ada then finds in her list. The
        // outcome is checked there and not here.
        bora.Hear(user => asked.Join(user));
        ada.Hear(user => clan.ListMembershipRequests(user));
        var request = Assert.Single(ada.Heard<List<BXClanMembershipRequest>>());
        Assert.Equal("Bora", request.user!.attribs["name"]);
        Assert.StartsWith("OnClanMembershipsUpdated", ada.Hear(user => clan.UpdateMemberships(user, "member", [request], null)));
        Assert.Equal("Ada owner, Bora member", Members(clan));
        // Bora has to be outside again, or the invite below would go to somebody who is a member
        // already.
        Assert.StartsWith("OnClanMemberRemoved", ada.Hear(_ => clan.RemoveMember(Named(bora))));

        List<IReadOnlyDictionary<string, string>> invited = [new Dictionary<string, string> { ["mode"] = "username", ["id"] = bora.User.id! }];
        Assert.StartsWith("OnClanInvitesSent", ada.Hear(user => clan.SendInvites(user, invited)));
        bora.Hear(user => BXClan.ListClanInvites(user));
        var invite = Assert.Single(bora.Heard<List<BXGroupInvite>>());
        Assert.Equal((clan.id, "Night Owls"), (invite.group!.id, invite.group.name));
        // The group in the invite is a clan at run time, hence the cast. The invite's id goes
        // along with Join, and that lets her in at once although the clan is closed.
        Assert.EndsWith("none, none)", bora.Hear(user => ((BXClan)invite.group).Join(user, $"{invite.id}")));
        Assert.StartsWith("Ada owner, Bora", Members(clan));
    }

    /// <summary>Checks that game and services understand each other's requests and answers.</summary>
    [Fact]
    public void A_clan_shares_what_it_has()
    {
        var clan = Found("open");
        var wallet = new BXGroupWallet(clan);
        var inventory = new BXGroupInventory(clan);
        bora.Hear(user => new BXClan(clan.IdToString()).Join(user));
        // Item and faction ids are taken from what the services offer, so the test needs no fixed
        // ids of its own.
        ada.Hear(_ => new BXInventory().Refresh());
        var item = ada.Heard<BXInventory>().Items[0].Id;
        ada.Hear(_ => Groups.Manager.ListFactions());
        var faction = ada.Heard<List<BXFaction>>()[0];
        ada.Hear(_ => Groups.Manager.ListClans());
        var old = ada.Heard<List<BXClan>>()[0];   // one of the clans that exist before the first player
        // The order matters, since many calls build on earlier ones: a credit comes before its
        // debit, CreditItem before the state of that item, AddAdmins before RemoveAdmins, and
        // joining the faction before posting to it and leaving it. As these are lambdas,
        // inventory.items[item] is looked up only when its turn comes.
        Action<BXUser>[] calls =
        [
            _ => old.ListMembers(),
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
        // Select is lazy, so the calls run one after another while the assertion goes through
        // them, and the first event that tells of a failure ends the test.
        Assert.DoesNotContain(calls.Select(call => ada.Hear(call)), told => told.Contains("Fail") || told.Contains("Error"));
        // The wallet holds 5 - 2 = 3, and "+2" was added to no wins at all. Of 3 items, the
        // transfer and the debit take two together, which leaves 1.
        Assert.Equal((3, 2, 1), (wallet.get("gold"), clan.scores.scores["wins"], inventory.items[item].units));
        Assert.Equal("We see at night.", clan.description);

        // Ada's lock of 30 seconds from the list above still holds, so Bora is refused with -40007
        // until Ada unlocks.
        Assert.StartsWith("OnGroupLockFailed(-40007", bora.Hear(user => clan.Lock(user)));
        ada.Hear(user => clan.Unlock(user));
        Assert.StartsWith("OnGroupLockSuccess", bora.Hear(user => clan.Lock(user)));
        // Bora is still a member and holds the lock, yet the owner's forced deletion goes through.
        Assert.StartsWith("OnClanDeleted", ada.Hear(user => clan.Delete(user, force: true)));
    }
}
