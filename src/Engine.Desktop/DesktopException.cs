namespace Engine.Desktop;

/// <summary>Something this machine lacks. The text is one line for the player.</summary>
public sealed class DesktopException(string text) : Exception(text);
