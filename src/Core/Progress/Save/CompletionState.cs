namespace Kestrova;

/// <summary>Whether a goal is reached. What was reached in the last mission is recent until the results have shown it.</summary>
public enum CompletionState
{
    /// <summary>Nothing in the game uses this value.</summary>
    recentlyUnlocked,

    incomplete,

    /// <summary>Reached in the last mission, whose results haven't been shown yet.</summary>
    recentlyComplete,

    complete,
}
