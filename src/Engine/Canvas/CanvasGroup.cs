namespace Engine;

/// Fades everything below its object, or keeps it from being used.
public sealed class CanvasGroup : Component
{
    public float Alpha = 1;

    /// Off: controls below are seen but do nothing.
    public bool Usable = true;

    /// Off: the pointer reaches through to what lies behind.
    public bool Touchable = true;
}
