using System.Globalization;

namespace Brevix;

/// What a user has reached, by name.
public sealed class BXProfileScores(BXUser parent)
{
    public readonly BXUser parent = parent;
    public readonly OrderedDictionary<string, double> scores = [];

    /// Replaces all. Numbers may come as texts.
    public void set(JsonMap data)
    {
        var read = data.Texts.Select(score => (score.Key, ToNumber(score.Value))).ToArray();
        scores.Clear();
        foreach (var (name, score) in read)
            scores[name] = score;
    }

    static double ToNumber(string? text) =>
        double.Parse(text ?? "", NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
}
