using Brevix;

namespace Kestrova;

/// <summary>A number of units of an item that players own, ask for and give.</summary>
public sealed class HV_Item
{
    public string id;
    public string name;
    public long quantity;
    public readonly OrderedDictionary<string, string> attributes = [];

    /// <summary>Without a name, takes the one from the catalogue.</summary>
    public HV_Item(string id, string? name, long quantity, IEnumerable<KeyValuePair<string, string?>>? attribs = null)
    {
        this.id = id;
        this.quantity = quantity;
        this.name = string.IsNullOrEmpty(name) ? HV_GlobalInventory.GetItemName(id) ?? "" : name;
        update(attribs);
    }

    public Guid GetGuid => Guid.TryParse(id, out var guid) ? guid : default;

    public bool IsValid => id != "" && name != "" && (quantity > 0 || attributes.Count > 0);

    public void update(IEnumerable<KeyValuePair<string, string?>>? attribs)
    {
        attributes.Clear();
        foreach (var (key, value) in attribs ?? [])
            attributes[key] = value ?? "";
    }

    /// <summary>The first item of a request, whose data may be in a map of their own. Null when they are unreadable.</summary>
    public static HV_Item? Create(BXGiftRequest? request)
    {
        if (request is not { request_id.Length: > 0, items: [var first, ..] })
            return null;

        var itemData = first.attribs.GetValueOrDefault("item") as JsonMap ?? first.attribs;
        var id = WireJson.TextOf(itemData.GetValueOrDefault("item"));
        var isReadable = long.TryParse(WireJson.TextOf(itemData.GetValueOrDefault("quantity")), out var quantity) && Guid.TryParse(id, out _);
        if (!isReadable || quantity < 1)
            return null;

        return new(id!, null, quantity, (itemData.GetValueOrDefault("attributes") as JsonMap)?.MembersAsText);
    }

    public void Clear()
    {
        id = "";
        name = "";
        quantity = 0;
        attributes.Clear();
    }
}
