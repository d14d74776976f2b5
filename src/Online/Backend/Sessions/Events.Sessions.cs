namespace Brevix;

public static partial class Events
{
    public static class Sessions
    {
        /// <summary>The session's owner, its id, and the session.</summary>
        public static readonly RequestSignal<BXUser, string, BXSession> OnNewSessionCreated = new();
        public static readonly RequestSignal<BXSession> OnSessionAttribsUpdated = new();
        public static readonly RequestSignal<BXSession> OnSessionClosed = new();
        public static readonly RequestSignal OnSessionJoined = new();
        public static readonly RequestSignal OnSessionLeft = new();

        /// <summary>The action, the player who has the turn now, and the data sent along.</summary>
        public static readonly RequestSignal<string, BXUser?, IReadOnlyDictionary<string, string>?> OnUserActionSubmitted = new();

        /// <summary>The session, and the player who has the turn now.</summary>
        public static readonly RequestSignal<BXSession, BXUser> OnSwitchTurnSuccess = new();

        /// <summary>The session, and the player who has sent the challenge.</summary>
        public static readonly RequestSignal<BXSession, BXUser> OnNewChallengeSent = new();

        /// <summary>The ids of the closed sessions, and the error for each of the others.</summary>
        public static readonly RequestSignal<List<string>, Dictionary<string, BXException>> OnBulkSessionsClosed = new();

        /// <summary>The session, the player who has replied, and their result: "win", "loss" or "tie".</summary>
        public static readonly RequestSignal<BXSession, BXUser, string?> OnChallengeReplied = new();

        /// <summary>The result of a finished match has been reported. The last value should say whether the match was a reply, but is always false.</summary>
        public static readonly RequestSignal<BXSession, BXUser, SessionResult, bool> OnNewCompletedSessionSent = new();

        public static readonly RequestSignal<BXException> OnNewSessionFailed = new();
        public static readonly RequestSignal<BXException> OnSessionAttribsUpdateFailed = new();
        public static readonly RequestSignal<BXException> OnSessionJoinFailed = new();
        public static readonly RequestSignal<BXException> OnSessionLeaveFailed = new();
        public static readonly RequestSignal<BXException> OnUserActionFailed = new();
        public static readonly RequestSignal<BXException> OnSwitchTurnFailed = new();
        public static readonly RequestSignal<BXException> OnSessionCloseFailed = new();
        public static readonly RequestSignal<BXException> OnBulkSessionsCloseFailed = new();
        public static readonly RequestSignal<BXException> OnNewChallengeFailed = new();
        public static readonly RequestSignal<BXException> OnChallengeReplyFailed = new();
        public static readonly RequestSignal<BXException> OnNewCompletedSessionFailed = new();
    }
}
