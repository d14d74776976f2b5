namespace Brevix;

public static partial class Events
{
    public static class Sessions
    {
        public static readonly Outcome<BXUser, string, BXSession> OnNewSessionCreated = new();
        public static readonly Outcome<BXSession> OnSessionAttribsUpdated = new();
        public static readonly Outcome<BXSession> OnSessionClosed = new();
        public static readonly Outcome OnSessionJoined = new();
        public static readonly Outcome OnSessionLeft = new();

        /// <summary>The action, the player who has the turn now, and the data sent along.</summary>
        public static readonly Outcome<string, BXUser?, IReadOnlyDictionary<string, string>?> OnUserActionSubmitted = new();
        public static readonly Outcome<BXSession, BXUser> OnSwitchTurnSuccess = new();
        public static readonly Outcome<BXSession, BXUser> OnNewChallengeSent = new();

        /// <summary>The ids of the closed sessions, and the error for each of the others.</summary>
        public static readonly Outcome<List<string>, Dictionary<string, BXException>> OnBulkSessionsClosed = new();

        /// <summary>The session, the player who has replied, and their result: "win", "loss" or "tie".</summary>
        public static readonly Outcome<BXSession, BXUser, string?> OnChallengeReplied = new();

        /// <summary>The last value should say whether it was a reply, but is always false.</summary>
        public static readonly Outcome<BXSession, BXUser, SessionResult, bool> OnNewCompletedSessionSent = new();

        public static readonly Outcome<BXException> OnNewSessionFailed = new();
        public static readonly Outcome<BXException> OnSessionAttribsUpdateFailed = new();
        public static readonly Outcome<BXException> OnSessionJoinFailed = new();
        public static readonly Outcome<BXException> OnSessionLeaveFailed = new();
        public static readonly Outcome<BXException> OnUserActionFailed = new();
        public static readonly Outcome<BXException> OnSwitchTurnFailed = new();
        public static readonly Outcome<BXException> OnSessionCloseFailed = new();
        public static readonly Outcome<BXException> OnBulkSessionsCloseFailed = new();
        public static readonly Outcome<BXException> OnNewChallengeFailed = new();
        public static readonly Outcome<BXException> OnChallengeReplyFailed = new();
        public static readonly Outcome<BXException> OnNewCompletedSessionFailed = new();
    }
}
