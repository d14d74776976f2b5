namespace Engine;

public enum LogLevel { Note, Warning, Error }

/// <summary>The game's log. Hosts print it, and tests check it.</summary>
public sealed class GameLog
{
    public event Action<LogLevel, string>? Written;

    /// <summary>Notes are for people who look for a fault: a host shows them only then.</summary>
    public bool WantsNotes;

    public void Note(string text) => Written?.Invoke(LogLevel.Note, text);
    public void Warn(string text) => Written?.Invoke(LogLevel.Warning, text);
    public void Error(string text) => Written?.Invoke(LogLevel.Error, text);
}
