namespace Kestrova;

/// <summary>Nothing in the game uses this. Marks a button.</summary>
public sealed class UIButton : Component;
