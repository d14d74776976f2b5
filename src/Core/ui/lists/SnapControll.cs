namespace Kestrova;

/// Keeps one page of a row in the middle: a drag goes on by one, and a mere touch falls back to the nearest.
public sealed class SnapControll : ScrollControler
{
    /// In canvas units.
    public float DiffX = 2;

    protected override bool FindsNearest(float distance) => distance < DiffX;
}
