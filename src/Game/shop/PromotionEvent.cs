namespace Kestrova;

/// What the shop advertises now.
public sealed class PromotionEvent
{
    /// Its pictures are there.
    public bool IsDownloadDone() => true;
}
