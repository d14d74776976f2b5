namespace HVPlugins.Leaderboard;

/// <summary>Nothing in the game uses this. Which players a board shows.</summary>
public enum LeaderBoardCategory { GLOBAL, FRIENDS, COUNTRY }

/// <summary>The period whose scores count.</summary>
public enum LeaderBoardType { DAILY, WEEKLY, LIFETIME }
