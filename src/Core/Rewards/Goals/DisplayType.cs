namespace Kestrova;

/// <summary>How the progress towards a goal is shown.</summary>
public enum DisplayType
{
    None,

    /// <summary>The progress isn't shown.</summary>
    DND,

    CountDown, DisplayPoints,
}
