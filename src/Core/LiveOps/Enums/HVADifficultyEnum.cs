namespace Kestrova;

/// <summary>Nothing in the game uses this.</summary>
public enum HVADifficultyEnum { Easy = 1, Medium, Hard }
