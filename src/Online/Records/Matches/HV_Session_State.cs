namespace Kestrova;

/// <summary>Whether a side may still take revenge for a match.</summary>
public enum HV_Session_State
{
    None,
    CanTakeRevenge,
    CannotTakeRevenge,

    /// <summary>This match was itself the revenge for another one.</summary>
    RevengeTaken,

    /// <summary>This match has been avenged. Both sides have this state then.</summary>
    RevengeTakenAgainst,
    Max,
}
