namespace Kestrova;

/// <summary>Nothing in the game uses this. Lets the picture beside it, or the pattern of the model there, run by without end.</summary>
public sealed class UVAnimation : PatternEffect
{
    /// <summary>Pictures a second.</summary>
    public Vector2 uvAnimationRate = Vector2.UnitX;
    public Vector2 uvOffset;

    protected override void OnAfterFrame()
    {
        uvOffset += uvAnimationRate * Time.Delta;
        Shift(uvOffset);
    }
}
