/*
 * Requests the achievements of the game or of one user, turns each JSON entry into an object and
 * raises the list together with the caller's TAG.
 */
using Brevix.Achievements;

namespace Brevix;

public sealed partial class BXManager
{
    public static void FetchAllAchievements(string? TAG = null) =>
        BXRequest.Get($"achievements", TAG).Send(Events.Achievements.OnAllAchievementsFailed, reply =>
        {
            // The whole list is built before the action that raises it exists, so an entry that
            // throws here never leads to an event with half a list.
            var all = reply.GetList<JsonMap>("achievements").ConvertAll(data => new Achievement(data));
            return () => Events.Achievements.OnAllAchievementsRetrieved.Raise(all, TAG);
        });

    public static void FetchUserAchievements(BXUser user, string? TAG = null) =>
        BXRequest.Get($"achievements/user/{user}", TAG).Send(Events.Achievements.OnUserAchievementsFailed, reply =>
        {
            // The owner comes from the caller, not from the JSON entry.
            var all = reply.GetList<JsonMap>("achievements").ConvertAll(data => new UserAchievement(user, data));
            return () => Events.Achievements.OnUserAchievementsRetrieved.Raise(all, TAG);
        });
}
