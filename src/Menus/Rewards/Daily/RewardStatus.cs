namespace Kestrova;

/// <summary>Saves hold the numbers.</summary>
public enum RewardStatus { LOCKED, UNLOCKED, CLAIMED, NONE }
