namespace Engine;

/// What controls tell everyone: the sound manager gives them their sounds.
public static class CanvasSignals
{
    public static readonly Signal<Control> Hovered = new(), Clicked = new(), Refused = new();
}
