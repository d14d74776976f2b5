/*
 * Holds the signals that report how profile, login, search and history requests end. They come in
 * pairs: one signal carries the data of a success, and its counterpart carries a BXException, so a
 * listener that waits for the end of a request needs both. The fields are static and readonly, so
 * the whole process shares one instance of each signal, and a subscriber can't be lost by a field
 * being replaced.
 */
namespace Brevix;

public static partial class Events
{
    public static class UserProfile
    {
        public static readonly RequestSignal<BXUser> OnProfileCreated = new();
        public static readonly RequestSignal<BXUser> OnLoginSucceeded = new();
        public static readonly RequestSignal<BXUser> OnLogoutSucceeded = new();
        public static readonly RequestSignal<BXUser> OnProfileRetrieved = new();
        public static readonly RequestSignal<BXUser> OnProfileUpdated = new();
        public static readonly RequestSignal<List<BXUser>> OnProfileSearchCompleted = new();

        /// <summary>The user, their matches, and the start of the next page; 0 after the last.</summary>
        public static readonly RequestSignal<BXUser, List<BXHistoryRecord>, long> OnHistoryRetrieved = new();

        public static readonly RequestSignal<BXException> OnProfileCreationFailed = new();
        public static readonly RequestSignal<BXException> OnLoginFailed = new();
        public static readonly RequestSignal<BXException> OnLogoutFailed = new();
        public static readonly RequestSignal<BXException> OnProfileRetrievalFailed = new();
        public static readonly RequestSignal<BXException> OnProfileUpdateFailed = new();
        public static readonly RequestSignal<BXException> OnProfileSearchFailed = new();
        public static readonly RequestSignal<BXException> OnHistoryRequestFailed = new();
    }
}
