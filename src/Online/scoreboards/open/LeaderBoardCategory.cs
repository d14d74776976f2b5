namespace HVPlugins.Leaderboard;

/// Nothing in the game uses this. Which players a board shows.
public enum LeaderBoardCategory { GLOBAL, FRIENDS, COUNTRY }

/// The time whose scores count.
public enum LeaderBoardType { DAILY, WEEKLY, LIFETIME }
