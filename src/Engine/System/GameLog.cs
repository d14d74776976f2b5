namespace Engine;

public enum LogLevel { Note, Warning, Error }

/// <summary>What the game has to say for itself. Hosts and tests listen.</summary>
public sealed class GameLog
{
    public event Action<LogLevel, string>? Written;

    /// <summary>Notes are for people who look for a fault: a host shows them only then.</summary>
    public bool WantsNotes;

    public void Note(string text) => Written?.Invoke(LogLevel.Note, text);
    public void Warn(string text) => Written?.Invoke(LogLevel.Warning, text);
    public void Error(string text) => Written?.Invoke(LogLevel.Error, text);
}
