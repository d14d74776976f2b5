namespace Kestrova.Tests;

/// A clan of players of two games, over the real services.
public sealed class ClanMeetingTests : IDisposable
{
    readonly LocalServices services = new();
    readonly Client ada, bora;

    public ClanMeetingTests() => (ada, bora) = (new Client(services).Enter("Ada"), new Client(services).Enter("Bora"));

    public void Dispose()
    {
        ada.Dispose();
        bora.Dispose();
        services.Dispose();
    }

    BXClan Found(string membership)
    {
        Assert.StartsWith("OnClanCreated", ada.Hear(user => BXClan.Create(user, new()
        { ["name"] = "Night Owls", ["membership"] = membership, ["attributes"] = new JsonMap { ["tag"] = "OWL" } })));
        return ada.Heard<BXClan>();
    }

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
        bora.Hear(_ => BXClan.Search(new Dictionary<string, string> { ["tag"] = "owl", ["npc"] = "False" }));
        var found = Assert.Single(bora.Heard<List<BXClan>>());
        Assert.Equal((clan.id, "Night Owls", ada.User.id), (found.id, found.name, found.owner!.attribs["username"]));
        Assert.StartsWith("OnClanJoined", bora.Hear(user => found.Join(user)));
        Assert.Equal("Ada owner, Bora rookie", Members(clan));

        Assert.StartsWith("OnClanPromotionFailed(-40002", bora.Hear(user => found.PromoteMember(user, "co_leader")));
        Assert.StartsWith("OnClanPromotionSucceeded", ada.Hear(_ => clan.PromoteMember(Named(bora), "co_leader")));
        Assert.Equal("Ada owner, Bora co_leader", Members(clan));
        Assert.StartsWith("OnClanOwnershipTransferred", ada.Hear(_ => clan.TransferOwnership(Named(bora))));
        Assert.Equal(bora.User.id, clan.owner!.attribs["username"]);

        Assert.StartsWith("OnClanLeft", bora.Hear(user => found.Leave(user)));
        Assert.Equal("Ada owner", Members(clan));
        ada.Hear(_ => clan.FetchActivities());
        Assert.Equal(["CLAN_JOINED", "CLAN_JOINED", "CLAN_MEMBER_PROMOTED", "CLAN_OWNERSHIP_TRANSFER"],
            ada.Heard<List<BXActivityRecord>>().Select(activity => activity.activity_type).Take(4));
    }

    [Fact]
    public void A_closed_clan_lets_in_whom_it_wants()
    {
        var clan = Found("closed");
        var asked = new BXClan(clan.IdToString());
        bora.Hear(user => asked.Join(user));
        ada.Hear(user => clan.ListMembershipRequests(user));
        var request = Assert.Single(ada.Heard<List<BXClanMembershipRequest>>());
        Assert.Equal("Bora", request.user!.attribs["name"]);
        Assert.StartsWith("OnClanMembershipsUpdated", ada.Hear(user => clan.UpdateMemberships(user, "member", [request], null)));
        Assert.Equal("Ada owner, Bora member", Members(clan));
        Assert.StartsWith("OnClanMemberRemoved", ada.Hear(_ => clan.RemoveMember(Named(bora))));

        List<IReadOnlyDictionary<string, string>> invited = [new Dictionary<string, string> { ["mode"] = "username", ["id"] = bora.User.id! }];
        Assert.StartsWith("OnClanInvitesSent", ada.Hear(user => clan.SendInvites(user, invited)));
        bora.Hear(user => BXClan.ListClanInvites(user));
        var invite = Assert.Single(bora.Heard<List<BXGroupInvite>>());
        Assert.Equal((clan.id, "Night Owls"), (invite.group!.id, invite.group.name));
        Assert.EndsWith("none, none)", bora.Hear(user => ((BXClan)invite.group).Join(user, $"{invite.id}")));
        Assert.StartsWith("Ada owner, Bora", Members(clan));
    }
}
