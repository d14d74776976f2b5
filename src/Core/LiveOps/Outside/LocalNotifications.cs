namespace Kestrova;

/// <summary>Nothing in the game uses this. Marks the one object of a scene that has recurring notifications.</summary>
public sealed class LocalNotifications : SingletonManager<LocalNotifications>;
