namespace Kestrova;

/// Whether a goal is reached. What was reached in the last mission is recent until the results have shown it.
public enum CompletionState { recentlyUnlocked, incomplete, recentlyComplete, complete }
