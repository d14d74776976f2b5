namespace Kestrova;

/// What the shop advertises now.
public sealed class PromotionEvent
{
    public void LoadAndInit() { }
    public void ValidatePromo() { }

    /// What is new since the player last saw it.
    public void ShowAvailableNewPromotion() { }

    /// Its pictures are there.
    public bool IsDownloadDone() => true;
}
