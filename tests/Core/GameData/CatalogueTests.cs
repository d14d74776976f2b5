/*
 * Checks how the catalogue copes with faulty, repeated and unsorted rows. Each test hands its own
 * JSON tables to CustomDataGame, which loads them and collects the faults, and then reads the
 * result through StaticDataFinder or StaticDataManager.
 */
namespace Kestrova.Tests;

public class CatalogueTests
{
    [Fact]
    public void A_bad_row_is_left_out_and_the_rest_stays()
    {
        using var customGame = new CustomDataGame(new()
        {
            ["rudid"] = """[{ "pk": "DZ1", "attributes": [] }, { "pk": "DZ2" }, { "pk": [] }, { "pk": "DZ3", "attributes": [null], "GameMode": null }]""",
            ["weapons"] = """[{ "pk": "Bomb_Neutron", "type": "Bomb", "attributes": [] }]""",
            ["gifts"] = "[{",
        });
        // A row without attributes or with a pk that isn't text is dropped, while nulls inside DZ3
        // do no harm.
        Assert.Equal(["DZ1", "DZ3"], StaticDataFinder.GetAllDrones().Select(drone => drone.pk));
        // A table that can be read but keeps no row is empty; one that isn't valid JSON is null.
        Assert.Empty(StaticDataManager.GetItemsForModel("static_game_data.weapon")!);
        Assert.Null(StaticDataManager.GetItemsForModel("static_game_data.gift"));
        Assert.Equal(3, customGame.Faults.Count);
    }

    [Fact]
    public void A_later_row_takes_the_place_of_an_earlier_one()
    {
        using var customGame = new CustomDataGame(new()
        {
            ["currency_costs"] = """
                [
                    { "pk": "a", "StandardCurrency": 1 }, { "pk": "b", "StandardCurrency": 2 },
                    { "pk": "a", "StandardCurrency": 3 }
                ]
                """,
            ["ranking"] = """
                { "RankingDataList": [
                    { "pk": "five", "level": 5 }, { "pk": "one", "level": 1 }, { "pk": "also five", "level": 5 }
                ] }
                """,
        });
        var costs = StaticDataManager.GetItemsForModel("static_game_data.currencycost")!.Cast<CurrencyCostStaticData>();
        // The second "a" brings the value 3 but keeps the first one's place.
        Assert.Equal([3, 2], costs.Select(cost => cost.price.getPrimaryCurrencyValue));
        // Ranks are sorted by level, and those of equal level stay in the order of the table.
        Assert.Equal(["one", "five", "also five"], StaticDataFinder.GetAllRanks().Select(rank => rank.pk));
        Assert.Null(StaticDataManager.GetItem("static_game_data.currencycost", "null"));
    }
}
