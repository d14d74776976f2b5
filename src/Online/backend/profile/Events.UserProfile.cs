/*
 * Publishes how requests about a user's account end: creation, login, logout, reading, updating,
 * searching and match history. Seven failure outcomes match the seven successes, so a listener can
 * tell which kind of request failed.
 */
namespace Brevix;

public static partial class Events
{
    public static class UserProfile
    {
        public static readonly Outcome<BXUser> OnProfileCreated = new(), OnLoginSucceeded = new(), OnLogoutSucceeded = new(),
            OnProfileRetrieved = new(), OnProfileUpdated = new();
        public static readonly Outcome<List<BXUser>> OnProfileSearchCompleted = new();

        /// The user, their matches, and the start of the next page; 0 after the last.
        public static readonly Outcome<BXUser, List<BXHistoryRecord>, long> OnHistoryRetrieved = new();

        public static readonly Outcome<BXException> OnProfileCreationFailed = new(), OnLoginFailed = new(),
            OnLogoutFailed = new(), OnProfileRetrievalFailed = new(), OnProfileUpdateFailed = new(),
            OnProfileSearchFailed = new(), OnHistoryRequestFailed = new();
    }
}
