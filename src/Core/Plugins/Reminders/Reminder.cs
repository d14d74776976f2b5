namespace HVPlugins;

/// <summary>A notification that the player gets later.</summary>
public sealed class Reminder
{
    public int pnid;
    public string? title;
    public string? message;

    /// <summary>The path of a shipped picture.</summary>
    public string? picture;

    /// <summary>In UTC, by the device's clock.</summary>
    public DateTime due;

    /// <summary>How long it was to wait, in milliseconds.</summary>
    public long delay;
}
