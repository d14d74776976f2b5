namespace HVPlugins.Leaderboard;

/// Whom a board shows.
public enum LeaderBoardCategory { GLOBAL, FRIENDS, COUNTRY }

/// Since when its scores count.
public enum LeaderBoardType { DAILY, WEEKLY, LIFETIME }
