namespace Brevix;

public static partial class Events
{
    public static class UserProfile
    {
        public static readonly Outcome<BXUser> OnProfileCreated = new();
        public static readonly Outcome<BXUser> OnLoginSucceeded = new();
        public static readonly Outcome<BXUser> OnLogoutSucceeded = new();
        public static readonly Outcome<BXUser> OnProfileRetrieved = new();
        public static readonly Outcome<BXUser> OnProfileUpdated = new();
        public static readonly Outcome<List<BXUser>> OnProfileSearchCompleted = new();

        /// <summary>The user, their matches, and the start of the next page; 0 after the last.</summary>
        public static readonly Outcome<BXUser, List<BXHistoryRecord>, long> OnHistoryRetrieved = new();

        public static readonly Outcome<BXException> OnProfileCreationFailed = new();
        public static readonly Outcome<BXException> OnLoginFailed = new();
        public static readonly Outcome<BXException> OnLogoutFailed = new();
        public static readonly Outcome<BXException> OnProfileRetrievalFailed = new();
        public static readonly Outcome<BXException> OnProfileUpdateFailed = new();
        public static readonly Outcome<BXException> OnProfileSearchFailed = new();
        public static readonly Outcome<BXException> OnHistoryRequestFailed = new();
    }
}
