/*
 * Requests this user's scores; update_scores reads the reply before the returned action raises
 * OnProfileScoresRetrieved.
 */
namespace Brevix;

public sealed partial class BXUser
{
    public void RefreshScores(string? TAG = null) =>
        BXRequest.Get($"scores/profile/{this}", TAG).Send(Events.Scores.OnProfileScoresRetrievalFailed, reply =>
        {
            update_scores(reply);
            return () => Events.Scores.OnProfileScoresRetrieved.Raise(this, profile_scores, TAG);
        });
}
