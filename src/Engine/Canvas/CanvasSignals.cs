namespace Engine;

/// <summary>Raised for all controls. The sound manager listens, and plays their sounds.</summary>
public static class CanvasSignals
{
    public static readonly Signal<Control> Hovered = new();
    public static readonly Signal<Control> Clicked = new();
    public static readonly Signal<Control> ClickedWhileDisabled = new();
}
