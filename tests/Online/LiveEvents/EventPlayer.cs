namespace Kestrova.Tests;

/// <summary>A player of live events, whose game has already loaded them.</summary>
sealed class EventPlayer : IDisposable
{
    public readonly HeadlessGame Game;

    public EventPlayer(LocalServices services) : this(new HeadlessGame(services)) { }

    /// <summary>The same player in a second game, which starts with a copy of the first one's data.</summary>
    public EventPlayer(EventPlayer first) : this(new HeadlessGame(first.Game)) { }

    EventPlayer(HeadlessGame game)
    {
        Game = game;
        Enter();
    }

    /// <summary>Restarts the player's game.</summary>
    public void Restart()
    {
        Game.Restart();
        Enter();
    }

    void Enter()
    {
        Game.RunUntil(() => Login.Current != null);
        HVPluginsManager.Initialize();
        HV_AsyncController.Init();
        HV_AsyncMultiplayer.Init();
        Game.RunUntil(() => EventManager.bIsInitialized);
        Game.Run(2);
    }

    public static EventManager Events => HV_AsyncController.EventManager;
    public static EventData RunningEvent => Events.GetEvents(eGameMode.RANKBASE_EVENT).Find(liveEvent => liveEvent.Status == HV_LeagueStatus.Started)!;

    public EventData Join()
    {
        var running = RunningEvent;
        Assert.True(Events.SelectEvent(running));
        Game.Run(2);
        return running;
    }

    /// <summary>Ends a flight with this score. The returned result sends it, if that still counts.</summary>
    public LiveEventResult SendScore(int score)
    {
        Game.Run(0.1f);
        EventManager.SavePoints(Events.currentEvent!, score);
        var result = new SceneObject("Results").Add<LiveEventResult>();
        result.SendScoreForParallelEvent();
        return result;
    }

    public LiveEventResult Fly(int score)
    {
        var result = SendScore(score);
        Game.RunUntil(() => result.m_bISScoreSubmitProcessComplete);
        result.Owner.DestroyNow();
        return result;
    }

    /// <summary>The points of the season, after a second in which they can arrive.</summary>
    public double GetSeasonScore()
    {
        Game.Run(1);
        return HV_Player.Current!.user.profileScores!["x11"];
    }

    /// <summary>The rewards in the inbox as texts "kind;type|item|quantity": "2;2|0|80" is 80 of the premium currency.</summary>
    public static string[] Inbox => [.. (HVPlugins.InboxSystem.Inbox.GetAllRewardList() ?? []).Select(reward => reward.RewardData)];

    public void Dispose() => Game.Dispose();
}
