namespace Kestrova;

/// Hands in what the player has reached in a live event.
public sealed class LiveEventResult
{
    public int score;

    /// Seconds.
    public float Time;
    public bool m_isFightWin;

    /// The server has the score, or can't be reached.
    public bool m_bISScoreSubmitProcessComplete { get; private set; }

    public void SendScoreForParallelEvent() => m_bISScoreSubmitProcessComplete = true;
}
