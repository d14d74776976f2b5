namespace Kestrova;

/// <summary>The life of a mission: it opens, is won, and has its results shown.</summary>
public enum EStoryProgress { Locked, JustUnlocked, Unlocked, JustCompleted, Completed, Count }
