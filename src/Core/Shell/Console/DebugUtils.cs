namespace Kestrova;

/// <summary>Nothing in the game uses this. A component with a log of its own that can be switched off.</summary>
public abstract class DebugUtils : Component
{
    public bool debugEnabled = true;

    protected void Log(string message) => Write(Game.Current.Log.Note, message);
    protected void LogWarning(string message) => Write(Game.Current.Log.Warn, message);
    protected void LogError(string message) => Write(Game.Current.Log.Error, message);

    void Write(Action<string> log, string message)
    {
        if (debugEnabled)
            log($"{Owner.Name}: {message}");
    }
}
