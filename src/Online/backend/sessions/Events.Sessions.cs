namespace Brevix;

public static partial class Events
{
    public static class Sessions
    {
        public static readonly Outcome<BXUser, string, BXSession> OnNewSessionCreated = new();
        public static readonly Outcome<BXSession> OnSessionAttribsUpdated = new(), OnSessionClosed = new();
        public static readonly Outcome OnSessionJoined = new(), OnSessionLeft = new();

        /// The action, whose turn it is now, and what was sent along.
        public static readonly Outcome<string, BXUser?, IReadOnlyDictionary<string, string>?> OnUserActionSubmitted = new();
        public static readonly Outcome<BXSession, BXUser> OnSwitchTurnSuccess = new(), OnNewChallengeSent = new();

        /// The closed ones, and why the others are still open.
        public static readonly Outcome<List<string>, Dictionary<string, BXException>> OnBulkSessionsClosed = new();
        public static readonly Outcome<BXSession, BXUser, string?> OnChallengeReplied = new();

        /// The last value says whether it was a reply; it never is.
        public static readonly Outcome<BXSession, BXUser, SessionResult, bool> OnNewCompletedSessionSent = new();

        public static readonly Outcome<BXException> OnNewSessionFailed = new(), OnSessionAttribsUpdateFailed = new(),
            OnSessionJoinFailed = new(), OnSessionLeaveFailed = new(), OnUserActionFailed = new(), OnSwitchTurnFailed = new(),
            OnSessionCloseFailed = new(), OnBulkSessionsCloseFailed = new(), OnNewChallengeFailed = new(),
            OnChallengeReplyFailed = new(), OnNewCompletedSessionFailed = new();
    }
}
