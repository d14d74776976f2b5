using System.Diagnostics;

namespace Kestrova.Tests;

/// <summary>
/// Runs the games of several players in turns, frame by frame, and the services' clock with them. A second of a game takes only some milliseconds
/// here, but messages need real time: so no second begins before all messages of the last one have arrived.
/// </summary>
sealed class Lockstep(LocalServices services)
{
    const int FramesPerSecond = 30;

    /// <summary>More frames than a match takes: on a busy machine they may need longer than <see cref="TestTimeout"/>.</summary>
    const int MaxMatchFrames = 400 * FramesPerSecond;

    /// <summary>A game that waits for messages runs a frame this often even if none comes.</summary>
    static readonly TimeSpan idleInterval = TimeSpan.FromSeconds(0.1);

    /// <summary>Real time after which a message counts as lost together with its connection.</summary>
    static readonly TimeSpan maxDelay = TimeSpan.FromSeconds(30);

    readonly List<Game> games = [];
    int frames;
    Game? watchedGame;
    Func<bool> condition = () => false;
    bool isConditionMet;

    public void Add(Game game)
    {
        game.Web.FramesWaitForReplies = true;
        games.Add(game);
    }

    /// <summary>Lets a game stand still, as on a closed laptop.</summary>
    public void Remove(Game game) => games.Remove(game);

    public void Run(float seconds)
    {
        for (var frame = 0; frame < seconds * FramesPerSecond; frame++)
            RunFrame();
    }

    /// <summary>
    /// Runs until a condition holds in one of the games. It is checked after each frame of that game, and then nothing moves any more: the test acts in
    /// the very state that it waited for.
    /// </summary>
    public void RunUntil(Game game, Func<bool> condition, string description)
    {
        watchedGame = game;
        this.condition = condition;
        isConditionMet = false;
        var start = Stopwatch.StartNew();
        var firstFrame = frames;
        Step(game);
        while (!isConditionMet)
        {
            if (start.Elapsed > TestTimeout.Max && frames - firstFrame > MaxMatchFrames)
                Assert.Fail($"Waited in vain for {description}. {string.Join('\n', games.Select(Describe))}");

            RunFrame();
        }

        watchedGame = null;
        isConditionMet = false;
        game.MakeCurrent();
    }

    static string Describe(Game game)
    {
        game.MakeCurrent();
        return $"{PhotonManager.MyNickName}: {PhotonManager.Instance?.State} {PhotonManager.Screen}, {PhotonManager.UsersConnectedInRoom} in the room. "
            + $"In sight are {string.Join(", ", game.Controls().Select(control => control.Owner.Name))}. {string.Join('\n', game.Errors)}";
    }

    void RunFrame()
    {
        services.Clock.Move(TimeSpan.FromSeconds(1.0 / FramesPerSecond));
        games.ForEach(Step);
        frames++;
        var isNewSecond = frames % FramesPerSecond == 0;
        if (isNewSecond)
            services.Rooms.Update();

        foreach (var game in games)
            if (isNewSecond || IsConnecting(game))
                WaitForMessages(game);
    }

    /// <summary>Whether the game is connecting. It then sets its clock by the first message, which must not be late.</summary>
    static bool IsConnecting(Game game)
    {
        game.MakeCurrent();
        return PhotonManager.Instance != null && PhotonManager.IsConnecting;
    }

    void Step(Game game)
    {
        if (isConditionMet)
            return;

        game.Step();
        isConditionMet = game == watchedGame && condition();
    }

    /// <summary>Waits until all messages that the game has sent have arrived, and those that were sent to it. The clocks stand still meanwhile.</summary>
    void WaitForMessages(Game game)
    {
        game.MakeCurrent();
        if (PhotonManager.Instance is not { } layer)
            return;

        var roomSync = new RoomSync(layer);
        JoinedRoom? room = null;
        var start = Stopwatch.StartNew();
        while (!isConditionMet && start.Elapsed < maxDelay)
        {
            if (layer.Room != room)
            {
                room = layer.Room;
                roomSync.WriteMark();
            }

            if (!roomSync.IsWaiting)
                return;

            SpinWait.SpinUntil(() => game.HasPendingWork, idleInterval);
            Step(game);
        }
    }
}
