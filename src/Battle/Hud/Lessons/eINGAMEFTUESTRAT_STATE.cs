namespace Kestrova;

/// <summary>Whether the lessons of a mission wait for their first step or are running.</summary>
public enum eINGAMEFTUESTRAT_STATE
{
    /// <summary>Before and after the lessons.</summary>
    None = -1,

    /// <summary>The first step is awaited.</summary>
    START,

    /// <summary>The lessons are running: the first step has begun.</summary>
    END,
}
