namespace Kestrova;

/// Nothing in the game uses this. Spreads the cells of its row over the width of a panel.
public sealed class AdjustHorizontalLayoutSpacing : Component
{
    /// The panel; without one, the component's own rectangle.
    public Rectangle? _baseTransform;
    public int cellCount, cellWidth, minSpacing, maxSpacing;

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
