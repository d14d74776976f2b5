namespace Brevix;

public static partial class Events
{
    public static class Invites
    {
        /// Who is invited now, who was before, and who plays already.
        public static readonly Outcome<List<BXUser>, List<BXUser>, List<BXUser>> OnInviteUsersSuccess = new();
        public static readonly Outcome<BXUser, string> OnInviteTrackbackSuccess = new();
        public static readonly Outcome<BXException> OnInviteUsersFailed = new(), OnInviteTrackbackFailed = new();
    }
}
