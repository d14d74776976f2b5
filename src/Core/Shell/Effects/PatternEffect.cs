namespace Kestrova;

/// <summary>Nothing in the game uses this. Moves the picture on its object, or the pattern of the model there.</summary>
public abstract class PatternEffect : Component
{
    /// <summary>A shift by 1 is the whole width or height.</summary>
    protected void Shift(Vector2 offset)
    {
        Get<Image>()?.TileOffset = offset;
        Get<Model>()?.PatternOffset = offset;
    }
}
