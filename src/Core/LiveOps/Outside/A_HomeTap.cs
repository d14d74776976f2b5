namespace Kestrova;

/// <summary>Nothing in the game uses this. What can be pressed at home.</summary>
public enum A_HomeTap
{
    None, Me, Home, Play, Shop, Settings, DailyChallenge, Missions, Leaderboard, Spin_Wheel, GPGS, WatchVideo, MoreGames, Gift_Box,
}
