namespace Engine.Desktop;

/// Something this machine lacks. The text is one line for the player.
public sealed class DesktopProblem(string text) : Exception(text);
