namespace Engine;

public sealed partial class Game
{
    readonly Lock postLock = new();
    List<Action> posted = [];
    List<Action> running = [];
    readonly List<Exception> errors = [];
    bool isResting;

    /// <summary>What went wrong so far; each entry also stands in the log.</summary>
    public IReadOnlyList<Exception> Errors => errors;

    /// <summary>The game has been asked to quit: the program's main loop ends.</summary>
    public bool IsQuitting { get; private set; }

    /// <summary>Hands work to the game's thread; for results of other threads. It runs at the start of the next frame.</summary>
    public void Post(Action work)
    {
        lock (postLock)
            posted.Add(work);
    }

    /// <summary>Other threads have posted work since the last frame.</summary>
    public bool HasPendingWork
    {
        get
        {
            lock (postLock)
                return posted.Count > 0;
        }
    }

    void RunPosted()
    {
        lock (postLock)
            (posted, running) = (running, posted);

        foreach (var work in running)
            Try(work);

        running.Clear();
    }

    /// <summary>Runs something whose error must not end the game.</summary>
    internal void Try(Action work)
    {
        try
        {
            work();
        }
        catch (Exception error)
        {
            Report(error);
        }
    }

    public void Report(Exception error)
    {
        if (errors.Count < 1000)
            errors.Add(error);

        Log.Error(error.ToString());
    }

    public void SetProgramPaused(bool isPaused)
    {
        Sound.SetProgramPaused(isPaused);
        ForEachRunning(c => c.OnProgramPaused(isPaused));
    }

    /// <summary>Pauses the game while its window is minimised, unless other players wait for this one. Call it before each step. True while the game is paused.</summary>
    public bool PauseWhileMinimised(bool isMinimised)
    {
        MakeCurrent();
        var rests = isMinimised && !Window.RunsMinimised();
        if (rests != isResting)
        {
            isResting = rests;
            SetProgramPaused(rests);
        }

        if (rests)
            Try(Window.RaiseMinimisedTick);

        return rests;
    }

    public void SetFocus(bool hasFocus) => ForEachRunning(c => c.OnFocus(hasFocus));

    public void Quit()
    {
        if (IsQuitting)
            return;

        IsQuitting = true;
        ForEachRunning(c => c.OnQuit());
    }

    void ForEachRunning(Action<Component> action)
    {
        MakeCurrent();
        foreach (var component in Scenes.All().SelectMany(o => o.Components).ToArray())
            if (component.running)
                Try(() => action(component));
    }
}
