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
        Take(read);
    }

    /// A text with a sign changes a score, any other takes its place. With a league, the same counts there too.
    public void UpdateScores(IReadOnlyDictionary<string, string> scores, string? league_id = null, string? TAG = null) =>
        BXRequest.Post($"scores/profile/{parent}/set", TAG)
            .Add("league_id", string.IsNullOrEmpty(league_id) ? null : league_id)
            .AddEach("", scores)
            .Send(Events.Scores.OnProfileScoreUpdateFailed, reply =>
            {
                if (reply.ContainsKey("profile_scores"))
                    set(reply.Get<JsonMap>("profile_scores"));
                else
                    Take(scores.Select(change => (change.Key, Changed(change.Key, change.Value))).ToArray());
                return () => Events.Scores.OnProfileScoresUpdated.Raise(parent, this, TAG);
            });

    double Changed(string name, string text) =>
        ToNumber(text) + (text[0] is '+' or '-' ? scores.GetValueOrDefault(name) : 0);

    void Take((string Name, double Score)[] read)
    {
        foreach (var (name, score) in read)
            scores[name] = score;
    }

    static double ToNumber(string? text) =>
        double.Parse(text ?? "", NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
}
