namespace Kestrova;

/// <summary>How far a player is with a challenge. It only ever goes up.</summary>
public enum PVP_CHALLENGE_STATUS
{
    None,
    InProgress,
    Completed,

    /// <summary>The player has paid instead of meeting the challenge, which counts as won.</summary>
    Skipped,
    Failed,
}
