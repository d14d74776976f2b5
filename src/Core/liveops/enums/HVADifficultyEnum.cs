namespace Kestrova;

/// Nothing in the game uses this.
public enum HVADifficultyEnum { Easy = 1, Medium, Hard }
