namespace Brevix;

public static partial class Events
{
    public static class Lobby
    {
        /// <summary>Opponents from all players, and the user's friends.</summary>
        public static readonly Outcome<List<BXUser>, List<BXFriend>> OnOppnsFound = new();
        public static readonly Outcome<List<BXUser>> OnRandomOppnsFound = new();
        public static readonly Outcome<BXException> OnOppnSearchFailed = new();
        public static readonly Outcome<BXException> OnRandomOppnSearchFailed = new();
    }
}
