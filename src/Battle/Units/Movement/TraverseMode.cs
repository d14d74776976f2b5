namespace Kestrova;

/// <summary>How a unit walks its destinations.</summary>
public enum TraverseMode
{
    /// <summary>Stays where it is.</summary>
    NONE,

    /// <summary>Once from the first to the last, where the way ends.</summary>
    PATH,

    /// <summary>From the last on to the first again.</summary>
    LOOP,

    /// <summary>From the first to the last and back, again and again.</summary>
    REVERSE,

    RANDOM,

    /// <summary>Strolls around the place where it began, or to which it was sent.</summary>
    PATROL,

    /// <summary>Strolls on from wherever it is.</summary>
    WANDER,

    /// <summary>From the first to the last and back, once.</summary>
    PATH_ONCE,

    /// <summary>Once from the first to the last, in their order despite the name, with halts and steps aside.</summary>
    ERATIC,

    /// <summary>After another unit, which is the first destination.</summary>
    FOLLOW,
}
