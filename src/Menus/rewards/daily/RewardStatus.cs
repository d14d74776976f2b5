namespace Kestrova;

/// Saves hold the numbers.
public enum RewardStatus { LOCKED, UNLOCKED, CLAIMED, NONE }
