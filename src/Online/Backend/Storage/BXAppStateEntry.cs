namespace Brevix;

public sealed class BXAppStateEntry
{
    public string? key;
    public string? last_modified;

    /// <summary>Any value that JSON can hold.</summary>
    public object? value;

    /// <summary>Members that the reply lacks stay as they are.</summary>
    public void update(JsonMap data)
    {
        key = data.Find("key", key);
        last_modified = data.Find("last_modified", last_modified);
        value = data.Find("value", value);
    }
}
