namespace Brevix;

/// A user's scores.
public sealed class BXProfileScores(BXUser parent) : BXScores
{
    public readonly BXUser parent = parent;

    /// Accepts numbers that are sent as texts.
    public override void set(JsonMap data) => data.Refill(scores, (all, name) => ToNumber(WireJson.TextOf(all[name])));

    /// Changes scores. "+5" and "-5" are added, "5" replaces the old value. With a league, the scores change there too.
    public void UpdateScores(IReadOnlyDictionary<string, string> scores, string? league_id = null, string? TAG = null) =>
        Send(BXRequest.Post($"scores/profile/{parent}/set", TAG), scores, league_id, Events.Scores.OnProfileScoreUpdateFailed,
            () => Events.Scores.OnProfileScoresUpdated.Raise(parent, this, TAG));
}
