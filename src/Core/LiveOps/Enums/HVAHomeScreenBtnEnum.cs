namespace Kestrova;

/// <summary>Nothing in the game uses this. The buttons of the home screen.</summary>
public enum HVAHomeScreenBtnEnum
{
    DailyMission = 1, DailyReward, ContinueMission, NewsFeed, Banner, MoreGames, GameServices,
}
