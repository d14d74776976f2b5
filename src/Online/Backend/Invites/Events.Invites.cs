namespace Brevix;

public static partial class Events
{
    public static class Invites
    {
        /// <summary>The users invited now, those invited before, and those who play already.</summary>
        public static readonly Outcome<List<BXUser>, List<BXUser>, List<BXUser>> OnInviteUsersSuccess = new();
        public static readonly Outcome<BXUser, string> OnInviteTrackbackSuccess = new();
        public static readonly Outcome<BXException> OnInviteUsersFailed = new();
        public static readonly Outcome<BXException> OnInviteTrackbackFailed = new();
    }
}
