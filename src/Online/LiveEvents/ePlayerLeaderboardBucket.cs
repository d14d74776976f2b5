namespace Kestrova;

/// <summary>The groups of an event that sorts players by their score. Players only move up. MAX is the number of groups, and itself none.</summary>
public enum ePlayerLeaderboardBucket { NONE = -1, BASIC, BRONZE, SILVER, GOLD, MAX }
