namespace Kestrova;

/// Nothing in the game uses this. Lets the picture beside it, or the pattern of the model there, run by without end.
public sealed class UVAnimation : PatternEffect
{
    /// Pictures a second.
    public Vector2 uvAnimationRate = Vector2.UnitX;
    public Vector2 uvOffset;

    protected override void OnAfterFrame()
    {
        uvOffset += uvAnimationRate * Time.Delta;
        Shift(uvOffset);
    }
}
