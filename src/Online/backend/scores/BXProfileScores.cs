namespace Brevix;

/// What a user has reached.
public sealed class BXProfileScores(BXUser parent) : BXScores
{
    public readonly BXUser parent = parent;

    /// Numbers may come as texts.
    public override void set(JsonMap data) => data.Refill(scores, (all, name) => ToNumber(WireJson.TextOf(all[name])));

    /// A text with a sign changes a score, any other takes its place. With a league, the same counts there too.
    public void UpdateScores(IReadOnlyDictionary<string, string> scores, string? league_id = null, string? TAG = null) =>
        Send(BXRequest.Post($"scores/profile/{parent}/set", TAG), scores, league_id, Events.Scores.OnProfileScoreUpdateFailed,
            () => Events.Scores.OnProfileScoresUpdated.Raise(parent, this, TAG));
}
