namespace Kestrova;

/// Nothing in the game uses this. What can be pressed at home.
public enum A_HomeTap
{
    None, Me, Home, Play, Shop, Settings, DailyChallenge, Missions, Leaderboard, Spin_Wheel, GPGS, WatchVideo, MoreGames, Gift_Box,
}
