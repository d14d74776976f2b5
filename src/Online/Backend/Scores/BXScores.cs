using System.Globalization;

namespace Brevix;

/// <summary>The scores of a user or a group, by name.</summary>
public abstract class BXScores
{
    public readonly OrderedDictionary<string, double> scores = [];

    /// <summary>Replaces all scores.</summary>
    public abstract void set(JsonMap data);

    /// <summary>Sends changes: "+5" and "-5" are added, "5" replaces the old value. Then copies the scores in the reply, or computes them if it has none.</summary>
    protected void Send(BXRequest request, IReadOnlyDictionary<string, string> changes, string? league_id,
        RequestSignal<BXException> failed, Action done) =>
        request.Add("league_id", league_id is "" ? null : league_id).AddEach(changes).Send(failed, reply =>
        {
            if (reply.ContainsKey("profile_scores"))
            {
                set(reply.Get<JsonMap>("profile_scores"));
                return done;
            }

            var newScores = changes.ToDictionary(change => change.Key, change => GetChangedScore(change.Key, change.Value));
            foreach (var (name, score) in newScores)
                scores[name] = score;

            return done;
        });

    double GetChangedScore(string name, string text) =>
        ToNumber(text) + (text[0] is '+' or '-' ? scores.GetValueOrDefault(name) : 0);

    protected static double ToNumber(string? text) =>
        double.Parse(text ?? "", NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
}
