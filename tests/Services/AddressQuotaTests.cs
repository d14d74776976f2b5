/*
 * Fills quotas entry by entry and checks whose entries are cut off, and in which order. Add gives
 * an entry a callback that writes its name to cutOff, so that list shows the cuts in turn. The
 * entries of a test share one quota, and the order of the calls decides which of them is the
 * oldest.
 */
namespace Services.Tests;

/// <summary>When too much waits for players, the oldest entries are cut off. <c>Add(2)</c> makes an entry larger by 2, in connections or bytes.</summary>
public sealed class AddressQuotaTests
{
    readonly List<string> cutOff = [];

    AddressQuota.Entry Add(AddressQuota quota, string address, string name)
    {
        var entry = new AddressQuota.Entry(quota, address, () => cutOff.Add(name));
        entry.Add(1);
        return entry;
    }

    [Fact]
    public void When_all_places_are_taken_the_address_that_has_most_gives_up_its_oldest()
    {
        var connections = new AddressQuota(maxPerAddress: 10, maxInAll: 5);
        Add(connections, "home", "Ada");
        var first = Add(connections, "proxy", "thief 1");
        Add(connections, "elsewhere", "thief 2");
        Add(connections, "elsewhere", "thief 3");
        Add(connections, "elsewhere", "thief 4");
        // Elsewhere now holds four of the five places, with thief 2 as its oldest. Ben and then
        // Cleo would be a sixth, so thief 2 and thief 3 go.
        first.MoveTo("elsewhere");   // becomes the newest there
        Add(connections, "school", "Ben");
        Add(connections, "home", "Cleo");
        Assert.Equal(["thief 2", "thief 3"], cutOff);
    }

    [Fact]
    public void A_school_may_have_more_at_once_than_strangers_whose_requests_never_end()
    {
        var clock = new MovableClock();
        var requests = new AddressQuota(maxPerAddress: 10, maxInAll: 8, clock);
        Add(requests, "stranger", "endless 1");
        Add(requests, "stranger", "endless 2");
        clock.Move(TimeSpan.FromSeconds(30));
        foreach (var pupil in Enumerable.Range(1, 7))
            Add(requests, "school", $"pupil {pupil}");

        // The seventh pupil made nine entries for eight places. The school has more of them, but
        // the strangers' have waited longer.
        Assert.Equal(["endless 1"], cutOff);
        Add(requests, "school", "pupil 8");
        Assert.Equal(["endless 1", "pupil 1"], cutOff);   // eight new requests weigh more than one that has waited for half a minute
    }

    [Fact]
    public void A_player_who_has_read_everything_is_the_newest_again()
    {
        var unread = new AddressQuota(maxPerAddress: 3);
        var ada = Add(unread, "classroom", "Ada");
        Add(unread, "classroom", "thief");
        ada.Remove(1);
        ada.Add(2);
        ada.Remove(1);
        Assert.Empty(cutOff);
        // Ada fell to zero above, so her next Add put her behind the thief. Now 3 + 1 exceeds 3,
        // and the thief is the oldest.
        ada.Add(2);
        Assert.Equal(["thief"], cutOff);
    }
}
