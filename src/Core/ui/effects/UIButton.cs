namespace Kestrova;

/// Nothing in the game uses this. Marks a button.
public sealed class UIButton : Component;
