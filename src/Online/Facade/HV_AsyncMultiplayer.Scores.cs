/*
 * Sends score changes and refreshes to the backend and turns the replies into HV_ProfileScores.
 * Both kinds of reply meet in OnScores, which brings the score lists up to date, ends the request
 * and then raises the event for its kind. Failures end their request through Relay.
 */
using Brevix;

namespace Kestrova;

/// <summary>The scores of players, under the backend's names.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    partial void SubscribeToScores()
    {
        Subscribe(Events.Scores.OnProfileScoresUpdated, (user, _, tag) =>
        {
            OnScores(user, tag, OnUpdateProfileScoresSuccessEvent);
            if (clan is { } ownClan)
                GetClanProfileScores(ownClan, ownClan.id);   // its members' scores count for the clan, too
        });
        Subscribe(Events.Scores.OnProfileScoresRetrieved, (user, _, tag) => OnScores(user, tag, OnGetProfileScoresSuccessEvent));
        Relay(Events.Scores.OnProfileScoreUpdateFailed, OnUpdateProfileScoresFailureEvent);
        Relay(Events.Scores.OnProfileScoresRetrievalFailed, OnGetProfileScoresFailureEvent);
    }

    /// <summary>Changes a player's scores. "+5" and "-5" are added, "5" replaces the old value. With a league, the scores change there too.</summary>
    public void UpdateProfileScores(string uName, IReadOnlyDictionary<string, string> scores, string? leagueID, string? tag)
    {
        // InitialCheck comes last because it counts the request: a call that an earlier condition
        // stops gets no reply to count it down again.
        if (isPlayerValid && scores.Count > 0 && GetUser(uName) is { } user && InitialCheck(tag))
            user.profile_scores.UpdateScores(scores, leagueID, TextOrDefault(tag, uName));
    }

    public void GetProfileScores(string uName, string? tag)
    {
        if (isPlayerValid && GetUser(uName) is { } user && InitialCheck(tag))
            user.RefreshScores(TextOrDefault(tag, uName));
    }

    void OnScores(BXUser user, string? tag, Signal<HV_ProfileScores, string?> signal)
    {
        var scores = isPlayerValid ? UpdateOrCreateScores(user) : null;
        // Only a tag of exactly three parts names a board: the type name, "weekly" and "7", joined
        // by semicolons, give the board "weekly".
        if (scores != null && tag?.Split(';') is [HV_GameScore.TypeName, var board, _])
        {
            GameScores?.UpdateProfileScores(scores, board);
            MyGameScore?.UpdateProfileScores(scores, board);
        }

        if (tag == nameof(ActivityType.GIFT_RECEIVED) && clan?.GetMember(NameOf(user)) is { } donor)   // the giver posts this news
            donor.profileScores = scores;

        // Also runs when there are no scores to report, since the request must still be counted
        // down.
        OnSuccess(user, tag);
        if (scores != null)
            signal.Raise(scores, tag);

        UpdateChatConnection(hasNetwork: true);
    }

    /// <summary>
    /// The current player's scores are overwritten in place, so references to them stay current;
    /// another player gets a new object.
    /// </summary>
    HV_ProfileScores UpdateOrCreateScores(BXUser user)
    {
        if (!IsCurrentPlayer(user))
            return HV_ProfileScores.Create(user)!;

        player!.user.profileScores!.CopyFrom(user);
        return player.user.profileScores;
    }
}
