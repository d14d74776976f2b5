namespace Kestrova;

/// <summary>How the progress towards a goal is shown.</summary>
public enum DisplayType
{
    /// <summary>The default: a count, with its target and a bar.</summary>
    None,

    /// <summary>The progress isn't shown.</summary>
    DND,

    CountDown,

    /// <summary>A bare count, without its target.</summary>
    DisplayPoints,
}
