/*
 * Feeds made-up activity records to a clan and checks the feed, the members and the donation
 * events that come of them. Ask and Give build the JSON of a request or a gift, Record wraps it
 * with an id, a creator and a time, and the tests pass the result to clan.activities.Add. Results
 * are read back through Feed, ItemRequest and the events list, which the handlers from the
 * constructor fill. The clock, HV_Player.Current and the event hooks are static, so a Game is made
 * before each test and disposed after it.
 */
namespace Kestrova.Tests;

/// <summary>Ada, Bob and Cem are in a clan. Its members were read at second 900, and Ada logged in at second 1000.</summary>
public sealed class ClanFeedTests : IDisposable
{
    const string Item = "0123456789abcdef0123456789abcdef";

    readonly Game game = new();
    readonly HV_Clan clan;
    readonly List<string> events = [];

    /// <summary>
    /// Gives each record an id of its own. A test that adds the same record object twice therefore
    /// repeats its id, while two calls of Ask never share one.
    /// </summary>
    int recordCount;

    /// <summary>
    /// The order matters: the clock has to stand at 900 while CopyMembersFrom runs, as the tests
    /// compare the times of news with that reading. Only then does it move to 2000, which puts
    /// records from 1100 to 1300 in the past and the default expiry of 5000 in the future.
    /// </summary>
    public ClanFeedTests()
    {
        ServerTime.Set(900);
        var ada = new HV_Player { user = { userName = "ada" } };
        HV_Player.Current = ada;
        ada.SetClan(new("5f0c2b7e9a1d4e36b8c7d2f4a6e19b03"));
        ada.loggedInOn = 1000;
        clan = ada.clan!;
        clan.CopyMembersFrom(new() { [User("ada")] = "owner", [User("bob")] = "member", [User("cem")] = "rookie" });
        ServerTime.Set(2000);
        HV_AsyncMultiplayer.OnClanDonationReceived.Add((_, donor, count, tag) => events.Add($"{donor.userName} gave {count} {tag}"));
        HV_AsyncMultiplayer.OnClanDonationRequestReceived.Add((_, asker, count, tag) => events.Add($"{asker.userName} wants {count} {tag}"));
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// With two dollar signs, two closing braces in a row cannot be plain text, so the space
    /// between the last two is needed for this to compile.
    /// </summary>
    static BXUser User(string name) => BXUser.Read(WireJson.Read($$"""{"attribs":{"username":"{{name}}"} }""")!);

    BXActivityRecord Record(string type, string creator, ulong time, string data)
    {
        recordCount++;
        return new() { id = $"{recordCount}", activity_type = type, creator = User(creator), creation_ts = time, extra_data = WireJson.Read(data) };
    }

    /// <summary>
    /// The id is made of asker and time, such as "ada1100". Give passes the same two values on, and
    /// so names the request that Ask made without holding the record.
    /// </summary>
    static string Request(string asker, long time, long count, long expiry) => $$$"""
        "request":{"id":"{{{asker}}}{{{time}}}","req_time":{"timestamp":{{{time}}} },"expiry_time":{"timestamp":{{{expiry}}} },
        "sender":{"attribs":{"username":"{{{asker}}}"}},"extra":[{"item":{"item":"{{{Item}}}","quantity":{{{count}}} }}]}
        """;

    /// <summary>
    /// The outer braces of the JSON come from here: in a plain interpolated string, three braces
    /// are one literal brace and one that opens or closes the hole.
    /// </summary>
    BXActivityRecord Ask(string asker, long time, long count = 5, long expiry = 5000) =>
        Record("GIFT_REQUESTED", asker, (ulong)time, $"{{{Request(asker, time, count, expiry)}}}");

    /// <summary>
    /// A gift carries the whole request again, with a fixed quantity of 5 and expiry of 5000; count
    /// is what the donor gave. Passing another item makes a gift that does not fit the request.
    /// </summary>
    BXActivityRecord Give(string donor, long time, long count, string asker, long requestedAt, string item = Item) => Record("GIFT_RECEIVED", donor, (ulong)time, $$$"""
        { {{{Request(asker, requestedAt, 5, 5000)}}},"response":{"id":"r{{{time}}}","reply_time":{"timestamp":{{{time}}} },
        "respondent":{"attribs":{"username":"{{{donor}}}"}},"extra":[{"item":{"item":"{{{item}}}","quantity":{{{count}}} }}]}}
        """);

    string Feed => string.Join(", ", clan.activities.Activities.Select(activity => $"{activity.activityType} {activity.GetActivityUser()?.userName}"));

    /// <summary>
    /// Single throws unless the feed holds just one request, so each use also checks that gifts
    /// have not left a second one there.
    /// </summary>
    HV_ClanActivityItemRequested ItemRequest => clan.activities.Activities.Select(activity => activity.data).OfType<HV_ClanActivityItemRequested>().Single();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]    // the service sends the newest part of a long answer first
    public void What_was_asked_for_stands_there_once_with_all_that_was_given(bool isBackwards)
    {
        // Bob's 2 and Cem's 3 make the 5 that Ada wanted. Bob's gift of the other item adds
        // nothing and raises no event, or the sum would be 7.
        BXActivityRecord[] all = [Ask("ada", 1100), Give("bob", 1200, 2, "ada", 1100), Give("bob", 1250, 2, "ada", 1100, item: "other"), Give("cem", 1300, 3, "ada", 1100)];
        clan.activities.Add(isBackwards ? all.Reverse() : all);
        // Adding all records again must change neither the sum nor the events.
        clan.activities.Add(all);
        Assert.Equal("GIFT_REQUESTED ada", Feed);
        Assert.Equal(5, ItemRequest.itemsReceived);
        Assert.True(ItemRequest.AllItemsReceived);
        Assert.False(ItemRequest.IsValid);
        Assert.Equal(0, ItemRequest.timeRemaining);
        Assert.Equal(["bob gave 2 GIFT_RECEIVED", "cem gave 3 GIFT_RECEIVED"], events.Order());
    }

    [Fact]
    public void What_one_game_tells_of_a_gift_another_reads()
    {
        clan.activities.Add([Ask("ada", 1100)]);
        var news = ItemRequest.CreateGiftDetails(clan.members[1], new(Item, "kit", 4));
        // Once the feed is empty, the gift's own JSON is the only source for the request, so the
        // quantity of 5 and Ada's name must have been written into it by CreateGiftDetails.
        clan.activities.Clear();
        clan.activities.Add([Record("GIFT_RECEIVED", "bob", 1200, WireJson.Write(news))]);
        Assert.Equal(5, ItemRequest.quantity);
        Assert.Equal(4, ItemRequest.itemsReceived);
        Assert.Equal("ada", ItemRequest.user!.userName);
        var donor = ItemRequest.senders.Single();
        Assert.Equal("bob", donor.user!.userName);
    }

    [Theory]
    [InlineData(1999, 2028, true)]
    [InlineData(1999, 2029, false)]
    [InlineData(2010, 2010, false)]    // the game heard of the request only after its end
    public void A_member_who_knew_of_a_request_in_time_may_still_answer(int heardAt, int answeredAt, bool isValid)
    {
        ServerTime.Set(heardAt);
        clan.activities.Add([Ask("bob", 1100, expiry: 2000)]);
        // The request ends at 2000. Heard of at 1999, it is still valid with the clock at 2029 and
        // no longer at 2030. Heard of at 2010, it is invalid at 2011 already, though the event is
        // raised all the same.
        ServerTime.Set(answeredAt + 1);
        Assert.Equal(isValid, ItemRequest.IsValid);
        Assert.Equal(["bob wants 5 GIFT_REQUESTED"], events);
    }

    [Fact]
    public void Nobody_asks_for_anything_after_leaving()
    {
        // Bob's request of 1100 is dropped because he left at 1200, although it comes later in the
        // list. Cem's of 800 stays since he is a member. The feed is sorted by time, not by the
        // order of adding.
        clan.activities.Add([Record("CLAN_LEFT", "bob", 1200, "{\"reason\":\"left\"}"), Ask("bob", 1100), Ask("cem", 800), Ask("dan", 1100), Ask("eve", 800)]);
        Assert.Equal("GIFT_REQUESTED cem, GIFT_REQUESTED dan, CLAN_LEFT bob", Feed);   // Dan is new; Eve was gone before the members were read
        Assert.Null(clan.GetMember("bob"));
        // A request from 1300 is later than Bob's leaving at 1200, so it is kept.
        clan.activities.Add([Ask("bob", 1300)]);
        Assert.EndsWith("GIFT_REQUESTED bob", Feed);
    }

    /// <summary>The list of members may have been up to five seconds on its way, so only news up to second 895 are in it for certain.</summary>
    [Theory]
    [InlineData("CLAN_MEMBER_DEMOTED", 896, """{"cur_role":"owner","new_role":"rookie","actor":{"id":"bob"},"target_member":{"id":"ada"}}""", "rookie member rookie")]
    [InlineData("CLAN_MEMBER_DEMOTED", 895, """{"cur_role":"owner","new_role":"rookie","actor":{"id":"bob"},"target_member":{"id":"ada"}}""", "owner member rookie")]
    [InlineData("CLAN_OWNERSHIP_TRANSFER", 901, """{"forced":"True","new_owner":{"id":"bob"},"new_role":"co_leader","cur_owner":{"id":"ada"}}""", "co_leader owner rookie")]
    public void News_change_what_is_older(string type, int time, string data, string roles)
    {
        clan.activities.Add([Record(type, "bob", (ulong)time, data)]);
        Assert.Equal(roles, string.Join(' ', clan.members.Select(member => member.clanRole)));
        var ada = HV_Player.Current!.user;
        // The player's own user must follow the entry in the member list, both in role and in the
        // owner flag.
        Assert.Equal(clan.members[0].clanRole, ada.clanRole);
        Assert.Equal(clan.members[0].clanRole == ClanRole.owner, ada.bIsClanOwner);
        var membersOutdatedBy = clan.activities.latestActivityTag;
        Assert.Equal(time > 895 ? type : "", membersOutdatedBy);
    }

    [Fact]
    public void Players_learn_what_they_were_given_while_they_were_away()
    {
        clan.activities.Add([Ask("ada", 700), Ask("cem", 750), Give("bob", 800, 1, "ada", 700)]);
        Assert.Empty(events);
        // The given time is itself excluded: the gift of 800 is missed since 799, but not since
        // 800. No event is raised for it, as Ada logged in at 1000.
        Assert.Empty(clan.activities.GetUserMissedGiftingActivities(800));
        Assert.Single(clan.activities.GetUserMissedGiftingActivities(799));
        Assert.Equal(800ul, clan.activities.lastActivityTimeStamp);
    }

    /// <summary>Other players' games write the news, too, so these may contain anything.</summary>
    [Fact]
    public void News_that_make_no_sense_do_no_harm()
    {
        string[] odd = ["null", "{}", """{"request":5,"response":[]}""", """{"request":{"id":"1","sender":{"attribs":5},"extra":[]},"response":{"respondent":{}}}""",
            """{"target_member":7,"new_role":"king","cur_role":5,"new_owner":[],"initiator":{"id":null},"membership_duration":"long","forced":"maybe"}"""];
        // Pairs each activity type, and one unknown name, with each odd text. All records have
        // different ids, so none is skipped as a repeat.
        clan.activities.Add(Enum.GetNames<ActivityType>().Append("else").SelectMany(type => odd.Select(data => Record(type, "bob", 1100, data))));
        // Reads the computed properties only to see that none of them throws.
        foreach (var activity in clan.activities.Activities)
            _ = (activity.IsMine, activity.refreshedTimeStamp, (activity.data as HV_ClanActivityItemRequested)?.CanDonate);

        Assert.Equal(["ada", "cem"], clan.members.Select(member => member.userName));   // according to one of these, Bob has left
    }
}
