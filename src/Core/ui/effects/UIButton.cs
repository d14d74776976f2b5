namespace Kestrova;

/// Marks a button. Nothing looks for the mark.
public sealed class UIButton : Component;
