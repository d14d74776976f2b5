namespace Brevix;

public static partial class Events
{
    public static class Scores
    {
        public static readonly Outcome<BXUser, BXProfileScores> OnProfileScoresUpdated = new();
        public static readonly Outcome<BXUser, BXProfileScores> OnProfileScoresRetrieved = new();
        public static readonly Outcome<BXException> OnProfileScoreUpdateFailed = new();
        public static readonly Outcome<BXException> OnProfileScoresRetrievalFailed = new();
    }
}
