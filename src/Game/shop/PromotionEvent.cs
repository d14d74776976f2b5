namespace Kestrova;

/// What the shop advertises now.
public sealed class PromotionEvent
{
    public void LoadAndInit() { }
    public void ValidatePromo() { }

    /// Its pictures are there.
    public bool IsDownloadDone() => true;
}
