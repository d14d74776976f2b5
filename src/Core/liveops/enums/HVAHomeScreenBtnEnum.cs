namespace Kestrova;

/// The buttons of the home screen.
public enum HVAHomeScreenBtnEnum
{
    DailyMission = 1, DailyReward, ContinueMission, NewsFeed, Banner, MoreGames, GameServices,
}
