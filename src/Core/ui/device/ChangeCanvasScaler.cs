namespace Kestrova;

/// Nothing in the game uses this. Every canvas fits itself into the window: by its width in a narrow one, else by its height.
public sealed class ChangeCanvasScaler : Component;
