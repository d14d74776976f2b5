namespace Engine;

/// <summary>A value of a drone or weapon with its bar, and what the next level would add.</summary>
public sealed class Statistic : Component
{
    Text value = null!;
    Text gain = null!;
    Bar bar = null!;

    internal void Build(string icon, string name)
    {
        Owner.Add<ColumnLayout>(c => c.Gap = 2);
        var row = Owner.Row(14);
        row.Icon(icon, 28, Look.SecondaryText);
        row.Text(name, Font.Label, Look.SecondaryText).Grow();
        value = row.Text("", Font.Emphasis).Named("Value");
        gain = row.Text("", new(22, Weight.SemiBold), Look.Good).Named("Gain");
        bar = Owner.Bar(BarKind.Statistic, 0, 10);
    }

    /// <summary><paramref name="share"/> and <paramref name="nextShare"/> are shares of the best value in the game, now and after the next upgrade.</summary>
    public void Show(string amount, float share, string gainText = "", float nextShare = 0)
    {
        value.Value = amount;
        gain.Colour = Look.Good;
        bar.Value = share;
        bar.HatchedEnd = nextShare;
        gain.Value = gainText;
        gain.Owner.Active = gainText != "";
    }

    /// <summary>Shows a value that can't get better, with a word that says so.</summary>
    public void ShowFull(string word, string amount = "", float share = 1)
    {
        Show(amount, share, word);
        gain.Colour = Look.Amber;
    }
}
