/*
 * Holds the signals for the two opponent searches, each with its own success and failure.
 * FindOpponents reports two lists at once, FindRandomOpponents a single one.
 */
namespace Brevix;

public static partial class Events
{
    public static class Lobby
    {
        /// <summary>Opponents from all players, and the user's friends.</summary>
        public static readonly RequestSignal<List<BXUser>, List<BXFriend>> OnOppnsFound = new();
        public static readonly RequestSignal<List<BXUser>> OnRandomOppnsFound = new();
        public static readonly RequestSignal<BXException> OnOppnSearchFailed = new();
        public static readonly RequestSignal<BXException> OnRandomOppnSearchFailed = new();
    }
}
