namespace Brevix;

/// <summary>An item that is asked for or given.</summary>
public sealed class BXGiftItem
{
    /// <summary>The item, its amount, and whatever else the game adds.</summary>
    public readonly JsonMap attribs = [];

    /// <summary>The backend may hand the item over by itself.</summary>
    public bool auto_process;

    /// <summary>The backend has handed the item over.</summary>
    public bool processed;

    /// <summary>Throws when an attribute is already set.</summary>
    public void update(JsonMap data)
    {
        foreach (var (name, value) in data)
            if (name == "auto_process")
                auto_process = data.Get<bool>(name);
            else if (name == "processed")
                processed = data.Get<bool>(name);
            else
                attribs.Add(name, value);
    }

    internal static BXGiftItem Read(JsonMap data)
    {
        var item = new BXGiftItem();
        item.update(data);
        return item;
    }

    public JsonMap ToDictionary() => new() { ["processed"] = processed, ["auto_process"] = auto_process, ["item"] = attribs };
}
