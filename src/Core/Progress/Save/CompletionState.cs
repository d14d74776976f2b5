namespace Kestrova;

/// <summary>Whether a goal is reached. What was reached in the last mission is recent until the results have shown it.</summary>
public enum CompletionState { recentlyUnlocked, incomplete, recentlyComplete, complete }
