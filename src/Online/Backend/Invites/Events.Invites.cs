namespace Brevix;

public static partial class Events
{
    public static class Invites
    {
        /// <summary>The users invited now, those invited before, and those who play already.</summary>
        public static readonly RequestSignal<List<BXUser>, List<BXUser>, List<BXUser>> OnInviteUsersSuccess = new();

        /// <summary>The tracking code of the invitation by which this user came has reached the backend. Raised with the user and the code.</summary>
        public static readonly RequestSignal<BXUser, string> OnInviteTrackbackSuccess = new();
        public static readonly RequestSignal<BXException> OnInviteUsersFailed = new();
        public static readonly RequestSignal<BXException> OnInviteTrackbackFailed = new();
    }
}
