namespace Kestrova;

/// <summary>Whether a calendar gives one reward a day, or all of them one after the other.</summary>
public enum DispatchType
{
    /// <summary>One reward a day.</summary>
    WAIT_TO_COLLECT,

    /// <summary>All rewards one after the other, also on the same day.</summary>
    CONTINOUS,
}
