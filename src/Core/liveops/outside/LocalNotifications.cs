namespace Kestrova;

/// Nothing in the game uses this. Marks the object of a scene that has notes by the calendar. There is only one.
public sealed class LocalNotifications : SingletonManager<LocalNotifications>;
