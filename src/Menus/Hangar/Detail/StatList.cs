namespace Kestrova;

/// <summary>A list of stats. If only their values change, the bars glide to the new ones.</summary>
public sealed class StatList : Component
{
    readonly List<Statistic> lines = [];

    public static StatList Build(SceneObject o, float gap) => o.Column(gap).Named("Stats").Add<StatList>();

    public void Show(IEnumerable<StatRow> stats)
    {
        var rows = stats.ToList();
        if (!rows.Select(row => row.Label).SequenceEqual(lines.Select(line => line.Owner.Name)))
        {
            Utility.DestroyTransformChild(Owner);
            lines.Clear();
            lines.AddRange(rows.Select(row => Owner.Statistic(row.Icon, row.Label).Grow()));
        }

        foreach (var (line, row) in lines.Zip(rows))
            if (row.IsFullyUpgraded)
                line.ShowFull("Label_Max", row.Value, row.Share);
            else
                line.Show(row.Value, row.Share, row.Gain, row.NextShare);
    }
}
