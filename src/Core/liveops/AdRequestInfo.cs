namespace Kestrova;

/// How a clip went.
public sealed class AdRequestInfo
{
    /// It was shown.
    public bool IsRequestSuccessfull { get; init; }

    /// The player has seen enough of it.
    public bool ShouldReleaseReward { get; init; }

    public int Quantity { get; init; }
}
