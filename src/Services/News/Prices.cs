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

    public static void Map(PluginWire wire, ServiceContext context)
    {
        var prices = new Lazy<Table>(() => context.Data.Read<Table>("prices.json"));
        wire.Post("prices/getItemData2.0", call =>
        {
            var request = call.Body<RequestBody>();
            wire.CheckGame(request?.gameId);
            var table = prices.Value;
            var isKnown = request!.serverItemVersion == table.version;
            var reply = Reply.Json(new
            {
                userCohortIds = new[] { DefaultCohort },
                serverItemVersion = table.version,
                error = false,
                shouldMergeWithLocalData = isKnown,
                items = isKnown ? JsonElement.Parse("{}") : table.items,
            });
            return PluginWire.ToText(wire.PluginCipher.Encrypt(PluginEncoding.Zip(PluginEncoding.ToBytes(reply))));
        });

        wire.Post("prices/old/getVersion", call =>
        {
            wire.CheckGame(call.Body<OldRequestBody>()?.GameId);
            return wire.Encrypt(new { Version = $"{prices.Value.version}.0.0" });
        });
        wire.Post("prices/old/getItemData", call =>
        {
            wire.CheckGame(call.Body<OldRequestBody>()?.GameId);
            return wire.Encrypt(new { Items = prices.Value.items.EnumerateObject().Select((item, i) => ToOldFormat(item.Name, item.Value.GetProperty($"{DefaultCohort}"), i + 1)) });
        });
    }

    static object ToOldFormat(string name, JsonElement item, int id)
    {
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
