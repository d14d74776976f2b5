namespace Kestrova;

/// <summary>Nothing in the game uses this. Scrolls the picture on its object, or the pattern of the model there, without end.</summary>
public sealed class UVAnimation : PatternEffect
{
    /// <summary>In widths and heights of the picture a second.</summary>
    public Vector2 uvAnimationRate = Vector2.UnitX;
    public Vector2 uvOffset;

    protected override void OnAfterFrame()
    {
        uvOffset += uvAnimationRate * Time.Delta;
        Shift(uvOffset);
    }
}
