/*
 * Holds the signals that end the achievement requests of BXManager: a success and a failure for
 * the game's list, and the same pair for a user's progress.
 */
using Brevix.Achievements;

namespace Brevix;

public static partial class Events
{
    public static class Achievements
    {
        public static readonly RequestSignal<List<Achievement>> OnAllAchievementsRetrieved = new();
        public static readonly RequestSignal<List<UserAchievement>> OnUserAchievementsRetrieved = new();
        public static readonly RequestSignal<BXException> OnAllAchievementsFailed = new();
        public static readonly RequestSignal<BXException> OnUserAchievementsFailed = new();
    }
}
