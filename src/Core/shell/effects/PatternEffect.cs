namespace Kestrova;

/// Moves the picture on its object, or the pattern of the model there.
public abstract class PatternEffect : Component
{
    /// 1 is the whole of it.
    protected void Shift(Vector2 by)
    {
        Get<Image>()?.Shift = by;
        Get<Model>()?.Shift = by;
    }
}
