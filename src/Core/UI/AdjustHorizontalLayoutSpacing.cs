namespace Kestrova;

/// <summary>Nothing in the game uses this. Spreads the cells of its row over the width of a panel.</summary>
public sealed class AdjustHorizontalLayoutSpacing : Component
{
    /// <summary>The panel; without one, the component's own rectangle.</summary>
    public Rectangle? _baseTransform;
    public int cellCount;
    public int cellWidth;
    public int minSpacing;
    public int maxSpacing;

    protected override void OnStarted()
    {
        var panel = _baseTransform ?? Get<Rectangle>()!;
        panel.Resized += Adjust;
        Adjust();

        void Adjust()
        {
            if (Get<RowLayout>() is not { } row || cellCount < 2)
                return;

            var room = panel.Size.X - row.Padding.X - row.Padding.Z - cellCount * cellWidth;
            row.Gap = Math.Clamp(room / (cellCount - 1), minSpacing, maxSpacing);
        }
    }
}
