/*
 * Serves one table of prices in two shapes. The newer endpoint sends the items as they stand in
 * prices.json, or none if the game has that version already. The older pair gives the version and
 * a flat list, which ToOldFormat builds from the same items. The table is read at the first
 * request that needs it and then kept.
 */
using System.Text.Json;

namespace Services;

/// <summary>A small table of prices that only old parts of the game look up. The shop's prices are in the game's own data files.</summary>
static class Prices
{
    /// <summary>The group of players whose prices hold for everybody.</summary>
    const int DefaultCohort = 0;

    sealed record Table(int version, JsonElement items);
    sealed record RequestBody(string? gameId = null, double serverItemVersion = -1);
    sealed record OldRequestBody(string? GameId = null);

    public static void Map(PluginEndpoints endpoints, ServiceContext context)
    {
        var prices = new Lazy<Table>(() => context.Data.Read<Table>("prices.json"));
        endpoints.PostReadOnly("prices/getItemData2.0", call =>
        {
            var request = call.Body<RequestBody>();
            endpoints.CheckGame(request?.gameId);
            var table = prices.Value;
            // With equal versions the game gets no items and is told to merge; otherwise it gets
            // the whole table and no merging. A body without a version counts as -1, which differs
            // from a table of version 7, so all items are sent.
            var hasCurrentPrices = request!.serverItemVersion == table.version;
            var reply = Reply.Json(new
            {
                userCohortIds = new[] { DefaultCohort },
                serverItemVersion = table.version,
                error = false,
                shouldMergeWithLocalData = hasCurrentPrices,
                items = hasCurrentPrices ? JsonElement.Parse("{}") : table.items,
            });
            // Zipped before it is encrypted, since encrypted bytes hardly shrink.
            return PluginEndpoints.ToText(endpoints.PluginCipher.Encrypt(PluginEncoding.Zip(PluginEncoding.ToBytes(reply))));
        });

        endpoints.PostReadOnly("prices/old/getVersion", call =>
        {
            endpoints.CheckGame(call.Body<OldRequestBody>()?.GameId);
            return endpoints.Encrypt(new { Version = $"{prices.Value.version}.0.0" });
        });
        endpoints.PostReadOnly("prices/old/getItemData", call =>
        {
            endpoints.CheckGame(call.Body<OldRequestBody>()?.GameId);
            // Ids are positions counted from 1, so moving an item in prices.json changes its id
            // here. Each item needs an entry for the cohort, under the key "0".
            var items = prices.Value.items.EnumerateObject().Select((item, i) => ToOldFormat(item.Name, item.Value.GetProperty($"{DefaultCohort}"), i + 1));
            return endpoints.Encrypt(new { Items = items });
        });
    }

    static object ToOldFormat(string name, JsonElement item, int id)
    {
        // The currencies are a string that itself holds JSON, hence the second parse. The shared
        // number keeps names and amounts paired: {"a":5,"b":2} gives Currency1 = a with Price1 =
        // 5, and Currency2 = b with Price2 = 2.
        var prices = JsonElement.Parse(item.GetProperty("currencies").GetString()!).EnumerateObject().Select((price, i) => (Number: i + 1, Data: price)).ToList();
        string Flag(string key) => item.GetProperty(key).GetBoolean() ? "y" : "n";
        return new
        {
            ItemId = id,
            Category = item.GetProperty("categoryName").GetString(),
            newItem = Flag("isNewItem"),
            HotSelling = Flag("isHotSell"),
            OnSale = Flag("isOnSell"),
            IsDiscounted = Flag("isDiscounted"),
            ItemName = name,
            DiscountValue = item.GetProperty("discountAmount").GetString(),
            Currency = prices.ToDictionary(price => $"Currency{price.Number}", price => price.Data.Name),
            Price = prices.ToDictionary(price => $"Price{price.Number}", price => price.Data.Value.GetInt32()),
            Order = item.GetProperty("itemOrder").GetInt32(),
            Quantity = item.GetProperty("quantity").GetInt32(),
        };
    }
}
