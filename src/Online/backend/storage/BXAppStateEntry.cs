namespace Brevix;

public sealed class BXAppStateEntry
{
    public string? key, last_modified;

    /// Any value that JSON can hold.
    public object? value;

    /// Members that the reply lacks stay as they are.
    public void update(JsonMap data)
    {
        (key, last_modified) = (data.Find("key", key), data.Find("last_modified", last_modified));
        value = data.Find("value", value);
    }
}
