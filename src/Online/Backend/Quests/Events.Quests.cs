/*
 * Holds the signals in which BXManager's quest requests end. Each request hands its failure signal
 * to Send, and its reply handler returns an action that raises the success signal.
 * OnUserQuestProgressUpdated carries the caller's own record, OnUserQuestStatusUpdated a new one.
 */
namespace Brevix;

public static partial class Events
{
    public static class Quests
    {
        public static readonly RequestSignal<List<BXQuest>> OnQuestsListRetrieved = new();
        public static readonly RequestSignal<List<BXUserQuestProgress>> OnUserQuestsListRetrieved = new();
        public static readonly RequestSignal<BXUserQuestProgress> OnUserQuestStatusUpdated = new();
        public static readonly RequestSignal<BXUserQuestProgress> OnUserQuestProgressUpdated = new();
        public static readonly RequestSignal<BXException> OnQuestsListFailed = new();
        public static readonly RequestSignal<BXException> OnUserQuestsListFailed = new();
        public static readonly RequestSignal<BXException> OnUserQuestStatusUpdateFailed = new();
        public static readonly RequestSignal<BXException> OnUserQuestProgressUpdateFailed = new();
    }
}
