namespace Kestrova;

/// <summary>Nothing in the game uses this. Sizes the square cells of its grid so that a row of them fits a panel.</summary>
public sealed class AdjustCellWidthAndSpace : Component
{
    const int SmallGap = 10;

    public Rectangle? BaseRect;
    public int ItemCount;
    public int Max_Cell_Spacing = 20;
    public int Max_Cell_Width = 100;

    protected override void OnStarted()
    {
        if (BaseRect is null)
            return;

        BaseRect.Resized += Adjust;
        Adjust();
    }

    void Adjust()
    {
        if (Get<GridLayout>() is not { } grid || ItemCount < 1)
            return;

        var each = (int)BaseRect!.Size.X / ItemCount;
        var isWide = each > Max_Cell_Width + Max_Cell_Spacing * (ItemCount - 1);
        grid.Gap = isWide ? Max_Cell_Spacing : SmallGap;
        grid.Cell = new(isWide ? Max_Cell_Width : Math.Min(Max_Cell_Width, each - SmallGap));
    }
}
