/*
 * Publishes how reading and changing a user's scores end; success passes the user along with the
 * scores.
 */
namespace Brevix;

public static partial class Events
{
    public static class Scores
    {
        public static readonly Outcome<BXUser, BXProfileScores> OnProfileScoresUpdated = new(), OnProfileScoresRetrieved = new();
        public static readonly Outcome<BXException> OnProfileScoreUpdateFailed = new(), OnProfileScoresRetrievalFailed = new();
    }
}
