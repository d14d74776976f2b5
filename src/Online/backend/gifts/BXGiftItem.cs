namespace Brevix;

/// A thing that is asked for or given.
public sealed class BXGiftItem
{
    /// Which thing, how many, and whatever else the game says of it.
    public readonly JsonMap attribs = [];

    /// The backend may hand it over by itself; it has done so.
    public bool auto_process, processed;

    /// What is known already can't be said again.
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
