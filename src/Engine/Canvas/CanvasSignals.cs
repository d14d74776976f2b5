namespace Engine;

/// <summary>What controls tell everyone: the sound manager gives them their sounds.</summary>
public static class CanvasSignals
{
    public static readonly Signal<Control> Hovered = new();
    public static readonly Signal<Control> Clicked = new();
    public static readonly Signal<Control> Refused = new();
}
