namespace HVPlugins.Leaderboard;

/// Which players a board shows.
public enum LeaderBoardCategory { GLOBAL, FRIENDS, COUNTRY }

/// The time whose scores count.
public enum LeaderBoardType { DAILY, WEEKLY, LIFETIME }
