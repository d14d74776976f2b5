namespace Kestrova;

/// Nothing in the game uses this. The buttons of the home screen.
public enum HVAHomeScreenBtnEnum
{
    DailyMission = 1, DailyReward, ContinueMission, NewsFeed, Banner, MoreGames, GameServices,
}
