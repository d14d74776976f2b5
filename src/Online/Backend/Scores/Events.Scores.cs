/*
 * Holds the signals for score requests: BXProfileScores.UpdateScores raises
 * OnProfileScoresUpdated, BXUser.RefreshScores raises OnProfileScoresRetrieved, both with the user
 * and the scores.
 */
namespace Brevix;

public static partial class Events
{
    public static class Scores
    {
        public static readonly RequestSignal<BXUser, BXProfileScores> OnProfileScoresUpdated = new();
        public static readonly RequestSignal<BXUser, BXProfileScores> OnProfileScoresRetrieved = new();
        public static readonly RequestSignal<BXException> OnProfileScoreUpdateFailed = new();
        public static readonly RequestSignal<BXException> OnProfileScoresRetrievalFailed = new();
    }
}
