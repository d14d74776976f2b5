namespace Brevix;

public static partial class Events
{
    public static class Quests
    {
        public static readonly Outcome<List<BXQuest>> OnQuestsListRetrieved = new();
        public static readonly Outcome<List<BXUserQuestProgress>> OnUserQuestsListRetrieved = new();
        public static readonly Outcome<BXUserQuestProgress> OnUserQuestStatusUpdated = new();
        public static readonly Outcome<BXUserQuestProgress> OnUserQuestProgressUpdated = new();
        public static readonly Outcome<BXException> OnQuestsListFailed = new();
        public static readonly Outcome<BXException> OnUserQuestsListFailed = new();
        public static readonly Outcome<BXException> OnUserQuestStatusUpdateFailed = new();
        public static readonly Outcome<BXException> OnUserQuestProgressUpdateFailed = new();
    }
}
