namespace Brevix;

/// An item that is asked for or given.
public sealed class BXGiftItem
{
    /// The item, its amount, and whatever else the game adds.
    public readonly JsonMap attribs = [];

    /// 'auto_process': the backend may hand the item over by itself. 'processed': it has done so.
    public bool auto_process, processed;

    /// Throws when an attribute is already set.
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
