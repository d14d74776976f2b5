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
        first.MoveTo("elsewhere");   // becomes the newest there
        Add(connections, "school", "Ben");
        Add(connections, "home", "Cleo");
        Assert.Equal(["thief 2", "thief 3"], cutOff);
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
        ada.Add(2);
        Assert.Equal(["thief"], cutOff);
    }
}
