namespace Kestrova;

/// <summary>Nothing in the game uses this. Every canvas fits itself into the window: by its width in a narrow one, else by its height.</summary>
public sealed class ChangeCanvasScaler : Component;
