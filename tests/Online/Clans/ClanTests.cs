/*
 * Checks what the clan calls send, which event follows and what the client's objects hold
 * afterwards. Tables of Call entries go through backend.Check; elsewhere a test sets AnswerFields,
 * makes a call with CallAndCollectEvents and then looks at the event text, the recorded requests
 * or the clan itself. AnswerFields has to be set before the call whose answer it shapes. The last
 * test is the reverse of the others: its calls must throw and leave no request behind.
 */
using static Brevix.BXActivityRecord.Scopes;

namespace Kestrova.Tests;

public sealed class ClanTests : IDisposable
{
    const string Id = "5f0c2b7e9a1d4e36b8c7d2f4a6e19b03";
    const string OtherId = "0123456789abcdef0123456789abcdef";
    const string Tag = FakeBackend.Tag;
    const string Clan = $$"""{"id":"{{Id}}","name":"Wolves"}""";
    const string Ada = """{"attribs":{"username":"ada"}}""";

    readonly FakeBackend backend = new();
    readonly BXClan clan = new(Id);
    readonly BXUser bob = new("username", "bob");

    public void Dispose() => backend.Dispose();

    /// <summary>
    /// The names in the tables are only the ends of event names: "Joined" stands for OnClanJoined,
    /// "JoinFailed" for OnClanJoinFailed.
    /// </summary>
    static FakeBackend.Call Call(string request, string done, string failed, Action<BXUser> make, string answer = "") =>
        new(request, "OnClan" + done, "OnClan" + failed, make, answer);

    /// <summary>
    /// The expected texts pin down how values are written. A search value that brings its own
    /// operator is put straight after its key, as in level&gt;=10, while a bare one gets an equals
    /// sign, as in npc=False; OrderedDictionary keeps the three in the expected order. Empty invite
    /// ids, roles and event names are left out, but a null field or message is sent as the word
    /// null. Activity types go out in capitals and scopes in small letters. Some answers hold null
    /// in place of a list or an entry, which the client has to cope with.
    /// </summary>
    [Fact]
    public void Players_look_for_clans_and_live_in_them() => backend.Check(
        Call("GET groups/clan/list", "ListRetrieved", "ListFailed", _ => Groups.Manager.ListClans(Tag), $"\"clans\":[{Clan}]"),
        Call("POST groups/clan/search query=level%3e%3d10&query=npc%3dFalse&query=name~%3dwol&start=0&limit=5", "SearchCompleted",
            "SearchFailed", _ => BXClan.Search(new OrderedDictionary<string, string>
            { ["level"] = ">=10", ["npc"] = "False", ["name"] = "~=wol" }, 0, 5, Tag), $"\"clans\":[{Clan}]"),
        Call($"GET groups/clan/{Id}", "DetailsRetrieved", "DetailsFailed", _ => Groups.Manager.GetClanDetails(Id, Tag), $"\"clan\":{Clan}"),
        Call("GET groups/clan/perms", "PermissionsRetrieved", "PermissionListFailed", _ => BXClan.ListAvailablePermissions(Tag),
            """ "available_perms":[["invite",true],["kick",false]] """),
        Call("GET groups/clan/roles", "RolesRetrieved", "RoleListFailed", _ => BXClan.ListAvailableRoles(Tag),
            """ "roles":[null,{"name":"owner","description":"","perms":["kick"]}] """),
        Call("GET groups/clan/configs", "ConfigRetrieved", "ConfigListFailed", _ => BXClan.ListClanConfigs(Tag),
            """ "configs":[{"group_type":"clan","config_type":"limits","config_data":[{"most":50}]}] """),
        Call("GET groups/clan/configs/limits", "ConfigRetrieved", "ConfigListFailed", _ => BXClan.ListConfigDetails("limits", Tag),
            """ "config":null """),
        Call("POST groups/clan/user/guest/abc/new name=Wolves&max_member_count=20&attributes=%7b%22tag%22%3a%22WLF%22%7d&x=null", "Created",
            "CreationFailed", user => BXClan.Create(user, new()
            { ["name"] = "Wolves", ["max_member_count"] = 20, ["attributes"] = new JsonMap { ["tag"] = "WLF" }, ["x"] = null }, Tag),
            $"\"clan\":{Clan}"),
        Call($"POST groups/clan/{Id}/user/guest/abc/join invite_id={OtherId}&role=member", "Joined", "JoinFailed",
            user => clan.Join(user, OtherId, "member", Tag)),
        Call($"POST groups/clan/{Id}/user/guest/abc/join", "Joined", "JoinFailed", user => clan.Join(user, "", "", Tag)),
        Call($"POST groups/clan/{Id}/user/guest/abc/leave", "Left", "LeaveFailed", user => clan.Leave(user, Tag)),
        Call($"GET groups/clan/{Id}/members", "MemberListRetrieved", "MemberListFailed", _ => clan.ListMembers(Tag), $"\"members\":[{Ada}]"),
        Call($"GET groups/clan/{Id}/admins", "AdminListRetrieved", "AdminListFailed", _ => clan.ListAdmins(Tag), $"\"admins\":[{Ada}]"),
        Call("GET groups/clan/user/guest/abc/invites", "InvitesRetrieved", "InviteListFailed",
            user => BXClan.ListClanInvites(user, Tag), """ "clan_invites":null """),
        Call("POST groups/clan/user/guest/abc/history start=0&limit=100", "TrailRetrieved", "TrailFailed",
            user => BXClan.FetchUserTrailForAllClans(user, "", TAG: Tag), """ "events":[] """),
        Call($"POST groups/clan/user/guest/abc/history clan_id={Id}&evt=left&start=1&limit=2", "TrailRetrieved", "TrailFailed",
            user => clan.FetchUserTrail(user, "left", 1, 2, Tag),
            $$""" "events":[{"group_type":"clan","group_id":"{{Id}}","evt":"left","evt_time":"2026-12-26 20:15:00 +00:00"}] """),
        Call($"GET groups/clan/{Id}/activities start=0&limit=100", "ActivityFeedRetrieved", "ActivityFeedFailed",
            _ => clan.FetchActivities(TAG: Tag), """ "activities":[] """),
        Call($"POST groups/clan/{Id}/activities mode=guest&id=abc&type=CLAN_MSG&extra_data=%7b%7d&scopes=all%2cuser", "ActivityPosted",
            "ActivityPostFailed", user => clan.PostActivity(user, "clan_msg", [ALL, USER], [], Tag)),
        Call($"POST groups/clan/{Id}/msg/post sender%3amode=guest&sender%3aid=abc&msg=null", "MsgPosted", "MsgPostFailed",
            user => clan.PostMessage(user, null, Tag)));

    [Fact]
    public void Leaders_run_a_clan()
    {
        backend.AnswerFields = """ "profile_scores":{} """;
        // Logging in makes guest abc the current player. TransferOwnership, PromoteMember,
        // DemoteMember and RemoveMember are given only the other player, and yet their paths name
        // guest/abc, so this has to come before the table.
        backend.CallAndCollectEvents(user => user.Login());
        // Unescaped, this is [{"mode":"fbid","id":"42"}], the JSON form of namedUsers.
        const string users = "%5b%7b%22mode%22%3a%22fbid%22%2c%22id%22%3a%2242%22%7d%5d";
        const string bobFields = "user%3amode=username&user%3aid=bob";
        // The mode fbid stays as it is in such a list, whereas RemoveMember, in the last entry of
        // the table, sends it as fb.
        List<IReadOnlyDictionary<string, string>> namedUsers = [new Dictionary<string, string> { ["mode"] = "fbid", ["id"] = "42" }];
        var one = new BXClanMembershipRequest(new(Id), null, null);
        // Carries a user, unlike the request above, so that it can be recognised among the failed
        // ones later.
        var two = new BXClanMembershipRequest(new(OtherId), bob, null);
        // Adding and removing admins share one path and differ only in remove=1. The empty role
        // given to UpdateMemberships is left out of the request, while an empty list and a null
        // list together still give requests=[].
        backend.Check(
            Call($"POST groups/clan/{Id}/delete mode=guest&id=abc", "Deleted", "DeletionFailed", user => clan.Delete(user, TAG: Tag)),
            Call($"POST groups/clan/{Id}/delete mode=guest&id=abc&force=1", "Deleted", "DeletionFailed", user => clan.Delete(user, force: true, Tag)),
            Call($"POST groups/clan/{Id} mode=guest&id=abc&most=3&replace_attrs=1", "Updated", "UpdateFailed",
                user => clan.Update(user, new() { ["most"] = 3 }, force_overwrite_attribs: true, Tag), $"\"clan\":{Clan}"),
            Call($"POST groups/clan/{Id}/admins mode=guest&id=abc&users={users}", "AdminsUpdated", "AdminsUpdateFailed",
                user => clan.AddAdmins(user, namedUsers, Tag), $"\"admins\":[{Ada}]"),
            Call($"POST groups/clan/{Id}/admins mode=guest&id=abc&users={users}&remove=1", "AdminsUpdated", "AdminsUpdateFailed",
                user => clan.RemoveAdmins(user, namedUsers, Tag), """ "admins":[] """),
            Call($"POST groups/clan/{Id}/invites mode=guest&id=abc&users={users}", "InvitesSent", "InvitesFailed",
                user => clan.SendInvites(user, namedUsers, Tag)),
            Call($"GET groups/clan/{Id}/membership/requests mode=guest&id=abc", "MembershipRequestsRetrieved", "MembershipReqListingFailed",
                user => clan.ListMembershipRequests(user, Tag), $$""" "membership_requests":[{"request_id":"{{OtherId}}","user":{{Ada}} }] """),
            Call($"POST groups/clan/{Id}/membership/requests mode=guest&id=abc&requests=%5b%5d", "MembershipsUpdated",
                "MembershipUpdateFailed", user => clan.UpdateMemberships(user, "", [], null, Tag)),
            Call($"POST groups/clan/{Id}/guest/abc/ownership/transfer {bobFields}&new_role=member",
                "OwnershipTransferred", "OwnershipTransferFailed", _ => clan.TransferOwnership(bob, "member", Tag), $"\"clan\":{Clan}"),
            Call($"POST groups/clan/{Id}/guest/abc/promote {bobFields}&target_role=co_leader", "PromotionSucceeded", "PromotionFailed",
                _ => clan.PromoteMember(bob, "co_leader", Tag)),
            Call($"POST groups/clan/{Id}/guest/abc/demote {bobFields}&target_role=rookie", "DemotionSucceeded", "DemotionFailed",
                _ => clan.DemoteMember(bob, "rookie", Tag)),
            Call($"POST groups/clan/{Id}/user/guest/abc/remove user%3amode=fb&user%3aid=42", "MemberRemoved", "MemberRemovalFailed",
                _ => clan.RemoveMember(new("fbid", "42"), Tag)));

        // Requests that couldn't be answered come back, whether they were to be accepted or refused.
        backend.AnswerFields = $$""" "failed_requests":[{"request_id":"{{OtherId}}","extra":{"full":true} },{"request_id":"{{Guid.Empty}}"}] """;
        // The refused request has OtherId, the first id in the failed list; the second id there
        // belongs to neither request.
        backend.CallAndCollectEvents(user => clan.UpdateMemberships(user, "member", [one], [two]));
        // The caller's mode and id come before the requests, so only the end of the text is
        // compared. Accepted and refused requests form one group each, in that order.
        Assert.EndsWith($$"""requests=[{"accept":true,"request_ids":["{{Id}}"]},{"accept":false,"request_ids":["{{OtherId}}"]}]&role=member""",
            Uri.UnescapeDataString(backend.Requests.Last()));
        var failedRequests = backend.GetReceived<List<BXClanMembershipRequest>>();
        // The answer names no users. bob is found through the request with the same id, and an id
        // that matches no request leaves user null.
        Assert.Equal([(bob, true), (null, true)], failedRequests.Select(request => (request.user, request.failed)));
        Assert.Equal(true, failedRequests[0].extra_data!["full"]);
        // The failed entries are objects of their own: the request that was handed in keeps its
        // state.
        Assert.False(two.failed);
    }

    [Fact]
    public void A_player_who_waits_for_an_answer_is_no_member_yet()
    {
        backend.AnswerFields = """ "membership_request_id":"77" """;
        // The values are the player, the clan, the id of the membership request and the tag, which
        // is none as the call gives no tag.
        Assert.Equal("OnClanJoined(abc, BXClan, 77, none)", backend.CallAndCollectEvents(user => clan.Join(user, role: "member")));
        // An answer with a request id means that the player has only applied, so Join must not set
        // member yet.
        Assert.Null(clan.member);
        // Without a request id the player is in at once, and the same call now sets member and
        // member_role.
        backend.AnswerFields = """ "membership_request_id":null """;
        Assert.Equal("OnClanJoined(abc, BXClan, none, none)", backend.CallAndCollectEvents(user => clan.Join(user, role: "member")));
        Assert.Equal(backend.User, clan.member);
        // The answer says nothing of a role, so the name can only be the one given to Join.
        Assert.Equal("member", clan.member_role.name);
    }

    [Fact]
    public void A_clan_knows_what_the_server_last_said()
    {
        // The id is given in capitals, yet IdToString must return it in the small letters of Id.
        var ownClan = new BXClan(Id.ToUpperInvariant(), bob);
        // Feeds the given fields to ownClan as an answer with its details. Both calls fill the
        // same object, which shows what a later answer overwrites and what it leaves alone.
        void Learn(string clan)
        {
            backend.AnswerFields = $$""" "clan":{"id":"{{Id}}",{{clan}} } """;
            backend.CallAndCollectEvents(_ => Groups.Manager.GetClanDetails(ownClan));
        }
        Learn("""
            "name":"Wolves","description":"Howl","join_taxes":"5","attributes":{"tag":"WLF","n":3},"member_count":12,
            "profile_scores":{"wins":2.0},"wallet":{"currencies":{"gold":250.0} },
            "owner":{"attribs":{"username":"ada"},"is_bot":"TRUE"},
            "role":{"name":"owner","description":"","perms":["kick"],"conditions":{} }
            """);
        // The second answer clears description with null, but null leaves join_taxes at "5".
        // attributes are replaced as a whole, not merged, so tag is gone and n is 4. Fields that
        // don't come again, such as name and member_count, keep their values.
        Learn(""" "description":null,"join_taxes":null,"attributes":{"n":4},"npc":true """);
        Assert.Equal(Id, ownClan.IdToString());
        Assert.Equal("Wolves", ownClan.name);
        Assert.Null(ownClan.description);
        Assert.Equal("5", ownClan.join_taxes);
        Assert.Equal(12ul, ownClan.member_count);
        Assert.True(ownClan.npc);
        Assert.Equal("""{"n":4}""", WireJson.Write(ownClan.attributes));
        Assert.Equal(2, ownClan.scores.scores["wins"]);
        Assert.Equal(250, ownClan.wallet!.get("gold"));
        Assert.Equal("ada", ownClan.owner!.attribs["username"]);
        // is_bot came as the text "TRUE", not as a JSON truth value, and still counts. locked did
        // not come at all and reads as false.
        Assert.True(ownClan.owner.is_bot);
        Assert.False(ownClan.owner.locked);
        // The role field of a clan's answer ends up in member_role, together with its permissions.
        Assert.Equal("owner", ownClan.member_role.name);
        Assert.Equal("kick", ownClan.member_role.perms!.Single());
    }

    [Fact]
    public void Nothing_is_sent_of_what_makes_no_sense()
    {
        var nobody = new BXUser("", "");
        var entry = new Dictionary<string, string> { ["mode"] = "", ["id"] = "1" };
        // Pairs each call with the exact message of its exception. PromoteMember gets both an
        // empty caller and an empty role, and the message is about the role, so that is checked
        // first; DemoteMember gets a proper role and complains of the caller. A missing key and an
        // empty value have different messages.
        foreach (var (problem, call) in new (string, Action)[]
        {
            ("clan id cannot be null/empty", () => Groups.Manager.GetClanDetails("")),
            ("id key missing", () => clan.SendInvites(bob, [new Dictionary<string, string> { ["mode"] = "fb" }])),
            ("mode value is empty", () => clan.AddAdmins(bob, [entry])),
            ("new role cannot be empty", () => Groups.Manager.PromoteMember(clan, nobody, bob, "")),
            ("caller's mode cannot be empty", () => Groups.Manager.DemoteMember(clan, nobody, bob, "rookie")),
            ("target_user mode cannot be empty", () => Groups.Manager.RemoveClanMember(clan, bob, nobody)),
            ("new_owner mode cannot be empty", () => Groups.Manager.TransferClanOwnership(clan, bob, nobody)),
        })
            Assert.Equal(problem, Assert.Throws<ArgumentException>(call).Message);

        // An invite id that isn't empty has to parse as a GUID, hence another type of exception
        // than in the loop.
        Assert.Throws<FormatException>(() => clan.Join(bob, "no id"));
        // Counts for the loop, too: the arguments must be checked before a request goes out.
        Assert.Empty(backend.Requests);
    }
}
