namespace HVPlugins;

/// A note to the player for later.
public sealed class Reminder
{
    public int pnid;
    public string? title, message;

    /// The path of a shipped picture.
    public string? picture;

    /// In UTC, by the device's clock.
    public DateTime due;

    /// How long it was to wait, in milliseconds.
    public long delay;
}
