/*
 * Checks how clans, members, roles and locks are read from the backend's records, and how a clan
 * is written back. ReadClan and User turn short JSON into the records that HV_Clan takes in. The
 * constructor sets the clock to 1000 and makes Ada the current player, which the tests need for
 * clan.you and for the time at which members were read.
 */
namespace Kestrova.Tests;

public sealed class ClanRecordTests : IDisposable
{
    const string Id = "5f0c2b7e9a1d4e36b8c7d2f4a6e19b03";

    readonly Game game = new();

    public ClanRecordTests()
    {
        ServerTime.Set(1000);
        HV_Player.Current = new() { user = { userName = "ada" } };
    }

    public void Dispose() => game.Dispose();

    static BXClan ReadClan(string json) => new(WireJson.Read($$"""{"id":"{{Id}}",{{json}}}""")!);

    static BXUser User(string name) => BXUser.Read(WireJson.Read($$"""{"attribs":{"username":"{{name}}"} }""")!);

    [Fact]
    public void A_clan_is_shown_as_far_as_the_backend_tells_of_it()
    {
        // The name loses its quotes and outer spaces. For wins, the sum of 7 goes before 3.9, and
        // -2.5 losses are cut towards zero to -2. The latitude passes through single precision,
        // hence its odd digits. With 5 members and a minimum of 5 the clan can be dissolved.
        var clan = HV_Clan.Create(ReadClan("""
            "name":" \"Wolves\" ","membership":"Invite","member_count":5,"min_member_count":5,"npc":true,"owner":{"attribs":{"username":"bob"}},
            "attributes":{"tag":"WLF","latitude":"12.3456789","existingEventsData":"{\"7\":\"half\"}"},
            "profile_scores":{"wins":3.9,"sum_wins":7.0,"losses":-2.5,"active_wins":4.0,"clan_sum_x2":9.0,"avg_x3":1.5}
            """))!;
        Assert.Equal(Id, clan.id);
        Assert.Equal("Wolves", clan.name);
        Assert.Equal(ClanPrivacy.invite, clan.privacy);
        Assert.True(clan.bIsBot);
        Assert.True(clan.CanBeDissolved);
        Assert.Equal("WLF", clan.tag);
        Assert.Equal(12.34567928314209, clan.latitude);
        Assert.Equal("half", clan.existingEventsData["7"]);
        Assert.Equal("bob", clan.owner!.userName);
        Assert.Equal(ClanRole.owner, clan.owner.clanRole);
        Assert.Equal("ada", clan.you!.userName);
        Assert.Equal(ClanRole.member, clan.you.clanRole);
        Assert.Equal(7, clan.profileScores.wins);
        Assert.Equal(-2, clan.profileScores.losses);
        Assert.Equal(0, clan.profileScores["x2"]);
        Assert.Equal(1.5, clan.profileScores["x3"]);

        // A blank name and a missing tag leave the old values in place, while the sixth member
        // lifts the clan above its minimum of 5.
        clan.CopyFrom(ReadClan("\"name\":\"\",\"member_count\":6"));
        Assert.Equal("Wolves", clan.name);
        Assert.Equal("WLF", clan.tag);
        Assert.False(clan.CanBeDissolved);
        var sent = clan.ToBackend();
        Assert.Equal(Id, sent.IdToString());
        Assert.Equal("invite", sent.membership);
        Assert.Equal("bob", sent.owner!.id);
        Assert.Equal(27, sent.scores.scores.Count);   // all that the game knows, even those that are 0
        Assert.Equal(4, sent.scores.scores["aWins"]);
    }

    [Fact]
    public void What_is_said_about_a_clan_goes_where_the_backend_wants_it()
    {
        // Fields the clan record knows stay at the top and the others move into attributes. There
        // the number 5 becomes null, and an entry that was null from the start is left out.
        var fields = HV_Clan.PopulateClanAttribs(new() { ["name"] = "Wolves", ["attributes"] = new JsonMap(), ["tag"] = "WLF", ["odd"] = 5L, ["extra"] = null });
        Assert.Equal("""{"name":"Wolves","attributes":{"tag":"WLF","odd":null}}""", WireJson.Write(fields));
    }

    [Fact]
    public void Members_stand_there_once_with_their_roles()
    {
        var clan = HV_Clan.Create(ReadClan("\"name\":\"Wolves\""))!;
        // Role names are matched by case, so "Owner" is unknown and Cem becomes a plain member.
        // Adding Bob again neither doubles him nor changes his role.
        clan.CopyMembersFrom(new() { [User("ada")] = "co_leader", [User("bob")] = "owner", [User("cem")] = "Owner" });
        clan.AddMember(User("bob"), ClanRole.rookie);
        Assert.Equal("ada co_leader, bob owner, cem member", string.Join(", ", clan.members.Select(member => $"{member.userName} {member.clanRole}")));
        Assert.Equal(3, clan.memberCount);
        Assert.Equal(ClanRole.co_leader, clan.you!.clanRole);
        Assert.Equal(1000ul, clan.membersRefreshTimestamp);
        // An empty answer does not clear the list: after Cem's removal two of the three are left.
        clan.CopyMembersFrom([]);
        clan.RemoveMember("cem");
        Assert.Equal(2, clan.memberCount);
        Assert.Equal(1, clan.GetCount(ClanRole.owner));
    }

    [Fact]
    public void A_role_allows_what_the_backend_says_last()
    {
        var roles = new HV_ClanRoles();
        // "Owner" and "none" are no known roles and are not stored. "fly" is dropped as an unknown
        // permission, and the second co_leader, with no permissions, leaves those of the first
        // standing.
        foreach (var (name, perms) in new[] { ("co_leader", "kick fly promote"), ("Owner", "kick"), ("none", "kick"), ("co_leader", ""), ("rookie", "") })
            roles.AddRole(new(name, "", [.. perms.Split(' ', StringSplitOptions.RemoveEmptyEntries)], null));

        Assert.Equal(2, roles.Count);
        Assert.Equal([ClanPermissions.kick, ClanPermissions.promote], roles.GetPermissions(ClanRole.co_leader)!);
        Assert.Null(roles.GetPermissions(ClanRole.owner));
    }

    [Fact]
    public void A_lock_runs_out_once_ten_seconds_late()
    {
        var held = new HV_ClanLock(null, expiry: 1000, remaining: 60, null);
        var endTimes = new List<int>();
        foreach (var time in new[] { 1005, 1010, 1011 })
        {
            ServerTime.Set(time);
            // Update returns true a single time, at 1010, ten seconds after the expiry of 1000; at
            // 1011 it is false again.
            if (held.Update())
                endTimes.Add(time);
        }

        Assert.Equal([1010], endTimes);
        Assert.True(held.IsExpired);
    }
}
