namespace Brevix;

/// <summary>A group's scores. Each call names a user: the one who makes it, or the group's owner.</summary>
public sealed class BXGroupProfileScores(BXUserGroup group) : BXScores
{
    public readonly BXUserGroup parent = group;

    public override void set(JsonMap data) => data.ReadInto(scores, (all, name) => all.Get<double>(name));

    public void Refresh(BXUser caller, string? TAG = null)
    {
        BXManager.Require(caller, "caller");
        BXRequest.Get($"scores/groups/{parent}/user/{caller}", TAG).Send(Events.Groups.Scores.OnGroupScoreRefreshFailed, reply =>
        {
            set(reply.Get<JsonMap>("profile_scores"));
            return () => Events.Groups.Scores.OnGroupScoresRefreshed.Raise(this, TAG);
        });
    }

    /// <summary>Changes scores. "+5" and "-5" are added, "5" replaces the old value. With a league, the scores change there too.</summary>
    public void UpdateScores(BXUser caller, IReadOnlyDictionary<string, string> score_update, string? league_id = null,
        string? TAG = null)
    {
        BXManager.Require(caller, "caller");
        Send(BXRequest.Post($"scores/groups/{parent}/user/{caller}/set", TAG), score_update, league_id,
            Events.Groups.Scores.OnGroupScoreUpdateFailed,
            () => Events.Groups.Scores.OnGroupScoreUpdated.Raise(parent, this, TAG));
    }
}
