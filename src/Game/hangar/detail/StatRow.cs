namespace Kestrova;

/// A value of a drone or a weapon, as shares of the best there is, and what it would gain.
public readonly record struct StatRow(string Icon, string Label, string Value, float Share, bool IsFull, string Gain = "",
    float Next = 0);

static class StatRowsView
{
    /// Writes them below each other, in place of what is there.
    public static void Show(this SceneObject o, IEnumerable<StatRow> rows)
    {
        Utility.DestroyTransformChild(o);
        foreach (var row in rows)
        {
            var line = o.Statistic(row.Icon, row.Label);
            if (row.IsFull)
                line.ShowFull("Label_Max");
            else
                line.Show(row.Value, row.Share, row.Gain, row.Next);
        }
    }
}
