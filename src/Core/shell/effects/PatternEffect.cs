namespace Kestrova;

/// Nothing in the game uses this. Moves the picture on its object, or the pattern of the model there.
public abstract class PatternEffect : Component
{
    /// A shift by 1 is the whole width or height.
    protected void Shift(Vector2 by)
    {
        Get<Image>()?.Shift = by;
        Get<Model>()?.Shift = by;
    }
}
