namespace Engine;

/// Fades everything below its object and lets clicks through.
public sealed class CanvasGroup : Component
{
    public float Alpha = 1;

    /// Controls below it can be used.
    public bool Usable = true;

    /// Off: the pointer doesn't see what is below.
    public bool TakesClicks = true;
}
