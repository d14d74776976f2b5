namespace Kestrova;

/// <summary>
/// The events through which parts of the game talk that hold no reference to each other. Listen to an event by its
/// name; raise it by the method that stands below it.
/// </summary>
public static partial class MessageManagerScript
{
    public static readonly Signal<string, string> NamedEventList = new();
    public static void NamedEvent(string name, string message) => NamedEventList.Raise(name, message);

    public static readonly Signal PauseGameEventList = new();
    public static void PauseGameEvent() => PauseGameEventList.Raise();

    public static readonly Signal UnPauseGameEventList = new();
    public static void UnPauseGameEvent() => UnPauseGameEventList.Raise();

    /// <summary>Puts the mission on hold, but not the game. Nothing raises this signal or the next one.</summary>
    public static readonly Signal OnMissionPause = new();
    public static void PauseMission() => OnMissionPause.Raise();

    public static readonly Signal OnMissionResume = new();
    public static void ResumeMission() => OnMissionResume.Raise();
}
