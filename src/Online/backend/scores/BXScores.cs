using System.Globalization;

namespace Brevix;

/// What a user or a group has reached, by name.
public abstract class BXScores
{
    public readonly OrderedDictionary<string, double> scores = [];

    /// Replaces all.
    public abstract void set(JsonMap data);

    /// A text with a sign changes a score, any other takes its place. What the server then says holds over that.
    protected void Send(BXRequest request, IReadOnlyDictionary<string, string> changes, string? league_id,
        Outcome<BXException> failed, Action done) =>
        request.Add("league_id", league_id is "" ? null : league_id).AddEach("", changes).Send(failed, reply =>
        {
            if (reply.ContainsKey("profile_scores"))
                set(reply.Get<JsonMap>("profile_scores"));
            else
                foreach (var (name, score) in changes.Select(change => (change.Key, Changed(change.Key, change.Value))).ToArray())
                    scores[name] = score;
            return done;
        });

    double Changed(string name, string text) =>
        ToNumber(text) + (text[0] is '+' or '-' ? scores.GetValueOrDefault(name) : 0);

    protected static double ToNumber(string? text) =>
        double.Parse(text ?? "", NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
}
