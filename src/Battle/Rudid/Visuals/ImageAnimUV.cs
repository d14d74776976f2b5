namespace Kestrova;

/// <summary>Nothing in the game uses this. Shifts a picture about from frame to frame, as static does.</summary>
public sealed class ImageAnimUV : Component
{
    /// <summary>The smallest and the largest shift, as shares of the picture.</summary>
    public Vector2 offset = new(0, 1);

    protected override void OnFrame()
    {
        if (Get<Image>() is { } image)
            image.TileOffset = new(GetRandom(), GetRandom());

        float GetRandom() => float.Lerp(offset.X, offset.Y, Game.Current.Random.NextSingle());
    }
}
