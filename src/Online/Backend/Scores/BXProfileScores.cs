namespace Brevix;

/// <summary>A user's scores.</summary>
public sealed class BXProfileScores(BXUser parent) : BXScores
{
    public readonly BXUser parent = parent;

    /// <summary>Accepts numbers that are sent as texts.</summary>
    public override void set(JsonMap data) => data.ReadInto(scores, (all, name) => ToNumber(WireJson.TextOf(all[name])));

    /// <summary>Changes scores. "+5" and "-5" are added, "5" replaces the old value. With a league, the scores change there too.</summary>
    public void UpdateScores(IReadOnlyDictionary<string, string> scores, string? league_id = null, string? TAG = null) =>
        Send(BXRequest.Post($"scores/profile/{parent}/set", TAG), scores, league_id, Events.Scores.OnProfileScoreUpdateFailed,
            () => Events.Scores.OnProfileScoresUpdated.Raise(parent, this, TAG));
}
