namespace Kestrova;

/// <summary>Nothing in the game uses this. Lets a panel in the world be moved with the pointer, up to its stops. Its owner calls the `OnMouse` methods.</summary>
public sealed class ScrollAnchor : Component
{
    /// <summary>Pixels for one unit.</summary>
    const float PixelsPerUnit = 5;

    public enum Direction { Horizontal, Vertical }

    public Direction dir;
    public float min;
    public float max;

    /// <summary>Where the pointer was at the last call, in pixels.</summary>
    float start;

    float Pointer => dir == Direction.Horizontal ? Game.Current.Input.Pointer.X : -Game.Current.Input.Pointer.Y;
    Vector3 Axis => dir == Direction.Horizontal ? Vector3.UnitX : Vector3.UnitZ;

    void Move(float distance) => Position += Vector3.Transform(Axis * distance, Rotation);

    public void OnMouseDown() => start = Pointer;

    public void OnMouseDrag()
    {
        Move((Pointer - start) / PixelsPerUnit);
        start = Pointer;
    }

    public void OnMouseUp()
    {
        var position = dir == Direction.Horizontal ? Position.X : Position.Y;
        Move(Math.Clamp(position, min, max) - position);
    }
}
