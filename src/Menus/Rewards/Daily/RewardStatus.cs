namespace Kestrova;

/// <summary>The numbers are saved, so the order must stay.</summary>
public enum RewardStatus { LOCKED, UNLOCKED, CLAIMED, NONE }
