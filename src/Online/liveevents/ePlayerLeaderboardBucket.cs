namespace Kestrova;

/// The groups of an event that sorts players by their score. Players only move up.
public enum ePlayerLeaderboardBucket { NONE = -1, BASIC, BRONZE, SILVER, GOLD, MAX }
