namespace Kestrova;

/// The life of a mission: it opens, is won, and has its results shown.
public enum EStoryProgress { Locked, JustUnlocked, Unlocked, JustCompleted, Completed, Count }
