using Brevix.Achievements;

namespace Brevix;

public static partial class Events
{
    public static class Achievements
    {
        public static readonly Outcome<List<Achievement>> OnAllAchievementsRetrieved = new();
        public static readonly Outcome<List<UserAchievement>> OnUserAchievementsRetrieved = new();
        public static readonly Outcome<BXException> OnAllAchievementsFailed = new();
        public static readonly Outcome<BXException> OnUserAchievementsFailed = new();
    }
}
