namespace Kestrova;

/// <summary>Nothing in the game uses this. Marks the object of a scene that has notes by the calendar. There is only one.</summary>
public sealed class LocalNotifications : SingletonManager<LocalNotifications>;
