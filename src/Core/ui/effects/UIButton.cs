namespace Kestrova;

/// Marks a button for those who look for them.
public sealed class UIButton : Component;
