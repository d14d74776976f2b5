namespace HVPlugins;

/// A note to the player for later.
public sealed class Reminder
{
    public int pnid;
    public string title = "", message = "";

    /// In UTC.
    public DateTime due;
}
