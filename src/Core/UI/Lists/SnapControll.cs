namespace Kestrova;

/// <summary>Keeps one page of a row in the middle: a drag goes on by one, and a mere touch falls back to the nearest.</summary>
public sealed class SnapControll : ScrollControler
{
    /// <summary>The shortest drag that goes on to another page, in canvas units.</summary>
    public float DiffX = 2;

    protected override bool ReturnsToNearest(float distance) => distance < DiffX;
}
