/*
 * Publishes how quest requests end, keeping the backend's quests apart from a user's progress in
 * them; each of the four successes has its own failure.
 */
namespace Brevix;

public static partial class Events
{
    public static class Quests
    {
        public static readonly Outcome<List<BXQuest>> OnQuestsListRetrieved = new();
        public static readonly Outcome<List<BXUserQuestProgress>> OnUserQuestsListRetrieved = new();
        public static readonly Outcome<BXUserQuestProgress> OnUserQuestStatusUpdated = new(), OnUserQuestProgressUpdated = new();
        public static readonly Outcome<BXException> OnQuestsListFailed = new(), OnUserQuestsListFailed = new(),
            OnUserQuestStatusUpdateFailed = new(), OnUserQuestProgressUpdateFailed = new();
    }
}
