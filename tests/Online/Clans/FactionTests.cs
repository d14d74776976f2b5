/*
 * Checks the requests and events of factions with a single table that backend.Check goes through,
 * and then the faction that the details call has filled. The Call helper puts OnFaction before the
 * event names, so the entries give only their ends.
 */
using static Brevix.BXActivityRecord.Scopes;

namespace Kestrova.Tests;

public class FactionTests
{
    const string Id = "5f0c2b7e9a1d4e36b8c7d2f4a6e19b03";
    const string Tag = FakeBackend.Tag;

    static FakeBackend.Call Call(string request, string done, string failed, Action<BXUser> sendRequest, string answer = "") =>
        new(request, "OnFaction" + done, "OnFaction" + failed, sendRequest, answer);

    [Fact]
    public void Players_take_part_in_factions()
    {
        using var backend = new FakeBackend();
        var faction = new BXFaction(Id);
        var shown = $$"""{"id":"{{Id}}","member_count":12,"geo_auto_allocate":true}""";
        // GetFactionDetails writes the id with hyphens, while the other paths have it without, so
        // the two forms can't be swapped. PostActivity turns "won" into WON, and as no extra data
        // is given, the request has no extra_data field.
        backend.Check(
            Call("GET groups/faction/list", "ListRetrieved", "ListFailed", _ => Groups.Manager.ListFactions(Tag), $"\"factions\":[{shown}]"),
            Call("GET groups/faction/5f0c2b7e-9a1d-4e36-b8c7-d2f4a6e19b03", "DetailsRetrieved", "DetailsFailed",
                _ => Groups.Manager.GetFactionDetails(faction, Tag), $"\"faction\":{shown}"),
            Call($"POST groups/faction/{Id}/user/guest/abc/join", "Joined", "JoinFailed", user => faction.Join(user, Tag)),
            Call($"POST groups/faction/{Id}/user/guest/abc/leave", "Left", "LeaveFailed", user => faction.Leave(user, Tag)),
            Call($"GET groups/faction/{Id}/activities start=0&limit=9", "ActivityFeedRetrieved", "ActivityFeedFailed",
                _ => Groups.Manager.FetchFactionActivities(faction, 0, 9, Tag), """ "activities":[] """),
            Call($"POST groups/faction/{Id}/activities mode=guest&id=abc&type=WON&scopes=friends", "ActivityPosted", "ActivityPostFailed",
                user => faction.PostActivity(user, "won", [FRIENDS], TAG: Tag)),
            Call($"POST groups/faction/{Id}/msg/post sender%3amode=guest&sender%3aid=abc&msg=%7b%22x%22%3a1%7d", "MsgPosted", "MsgPostFailed",
                user => faction.PostMessage(user, new() { ["x"] = 1 }, Tag)));
        // The details answer is written into the object that was passed to GetFactionDetails, so
        // the 12 from shown appears here.
        Assert.Equal(12ul, faction.member_count);
        Assert.True(faction.geo_auto_allocate);
    }
}
