/*
 * Feeds two answers in turn to one inventory item and checks how they merge. The second answer
 * names few fields, so the assertions show which old values stay and which are replaced, and a
 * last answer must be refused without a trace.
 */
namespace Kestrova.Tests;

public class ItemTests
{
    const string Id = "0123456789abcdef0123456789abcdef";
    const string IdWithDashes = "01234567-89ab-cdef-0123-456789abcdef";

    [Fact]
    public void An_item_keeps_what_the_server_does_not_mention()
    {
        var item = new BXUserInventoryItem();
        item.update(WireJson.Read($$$"""
            {"id":"{{{Id}}}","name":"Kit","total_units":0,"units":3,"costs":{"gold":10.0},"attribs":{"a":"1"},
            "location":{"x":"1"},"parents":["{{{Id}}}","{{{IdWithDashes}}}"],"children":{"{{{IdWithDashes}}}":"part"},
            "resources":{"fuel":5},"blocked":true,"running_timers":{"t":"{{{IdWithDashes}}}"}}
            """)!);
        // An empty location clears the old one and null attribs leaves the old ones, while
        // resources is replaced as a whole, so fuel disappears.
        item.update(WireJson.Read($$$"""{"id":"{{{Id}}}","location":{},"attribs":null,"resources":{"ammo":1}}""")!);
        Assert.Equal(Id, item.IdToString());
        Assert.Equal("Kit", item.Name);
        Assert.Equal(0, item.TotalUnits);
        // The answers never name available units, hence -1, which is distinct from the 0 sent for
        // total_units.
        Assert.Equal(-1, item.AvailableUnits);
        Assert.Equal(3, item.units);
        Assert.Equal(10, item.Costs["gold"]);
        Assert.Equal("1", item.Attribs["a"]);
        // The two parents are one id written with and without dashes, so they fall together.
        Assert.Single(item.Parents);
        Assert.Equal("part", item.Children[item.Id]);
        Assert.Equal("ammo", Assert.Single(item.resources).Key);
        Assert.True(item.blocked);
        Assert.Equal(item.Id, item.running_timers["t"]);
        Assert.Empty(item.Location);

        // Prices come with a decimal point. An answer without it is refused, and the item keeps its old prices.
        var wrong = WireJson.Read($$$"""{"id":"{{{Id}}}","costs":{"gems":1.0,"gold":10}}""")!;
        // The well-formed gems price comes before the bad gold one, so a half-finished update
        // would show up in Costs.
        Assert.Throws<FormatException>(() => item.update(wrong));
        Assert.Equal("gold", Assert.Single(item.Costs).Key);
    }
}
