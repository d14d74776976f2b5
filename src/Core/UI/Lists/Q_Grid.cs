namespace Kestrova;

/// <summary>Nothing in the game uses this. Puts the children of its object on a grid, in the order of their names. Rows go upwards.</summary>
public sealed class Q_Grid : Component
{
    public enum Direction { Horizontal, Vertical }

    /// <summary>The direction in which each line of the grid runs.</summary>
    public Direction MaxDirection;
    public float SizeX = 100;
    public float SizeY = 100;

    /// <summary>Children in a line; 0 puts all into one line.</summary>
    public int MaxObjects;

    /// <summary>Arranges the children every frame.</summary>
    public bool isActive;

    /// <summary>Arranges the children in the next frame.</summary>
    public bool RepositionNow;

    /// <summary>Begins at the end of the alphabet.</summary>
    public bool invert;

    protected override void OnFrame()
    {
        if (!isActive && !RepositionNow)
            return;

        RepositionNow = false;
        var children = Owner.Children.Order(invert ? new TransformByInverseName() : new TransformByName()).ToArray();
        for (var i = 0; i < children.Length; i++)
        {
            var (line, position) = MaxObjects == 0 ? (0, i) : Math.DivRem(i, MaxObjects);
            var (column, row) = MaxDirection == Direction.Horizontal ? (position, line) : (line, position);
            children[i].LocalPosition = new(SizeX * column, SizeY * row, 0);
        }
    }
}
