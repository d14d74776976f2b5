namespace Kestrova;

public enum HVADifficultyEnum { Easy = 1, Medium, Hard }
