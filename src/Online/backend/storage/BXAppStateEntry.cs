namespace Brevix;

public sealed class BXAppStateEntry
{
    public string? key, last_modified;

    /// Any kind of value that JSON knows.
    public object? value;

    /// What isn't said stays as it is.
    public void update(JsonMap data)
    {
        (key, last_modified) = (data.Find("key", key), data.Find("last_modified", last_modified));
        value = data.Find("value", value);
    }
}
