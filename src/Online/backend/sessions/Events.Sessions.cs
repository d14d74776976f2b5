namespace Brevix;

public static partial class Events
{
    public static class Sessions
    {
        public static readonly Outcome<BXUser, string, BXSession> OnNewSessionCreated = new();
        public static readonly Outcome<BXSession> OnSessionAttribsUpdated = new(), OnSessionClosed = new();
        public static readonly Outcome OnSessionJoined = new(), OnSessionLeft = new();

        /// The action, the player who has the turn now, and the data sent along.
        public static readonly Outcome<string, BXUser?, IReadOnlyDictionary<string, string>?> OnUserActionSubmitted = new();
        public static readonly Outcome<BXSession, BXUser> OnSwitchTurnSuccess = new(), OnNewChallengeSent = new();

        /// The ids of the closed sessions, and for each other one why it is still open.
        public static readonly Outcome<List<string>, Dictionary<string, BXException>> OnBulkSessionsClosed = new();
        public static readonly Outcome<BXSession, BXUser, string?> OnChallengeReplied = new();

        /// The last value should say whether it was a reply, but is always false.
        public static readonly Outcome<BXSession, BXUser, SessionResult, bool> OnNewCompletedSessionSent = new();

        public static readonly Outcome<BXException> OnNewSessionFailed = new(), OnSessionAttribsUpdateFailed = new(),
            OnSessionJoinFailed = new(), OnSessionLeaveFailed = new(), OnUserActionFailed = new(), OnSwitchTurnFailed = new(),
            OnSessionCloseFailed = new(), OnBulkSessionsCloseFailed = new(), OnNewChallengeFailed = new(),
            OnChallengeReplyFailed = new(), OnNewCompletedSessionFailed = new();
    }
}
