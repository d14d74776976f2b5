namespace Engine;

/// <summary>What standing things are to those who walk: something to walk on, only in the way, or not noticed.</summary>
public enum NavigationRole : byte { Floor, Wall, None }
