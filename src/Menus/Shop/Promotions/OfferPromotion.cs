namespace Kestrova;

/// <summary>Shows a promotion to a player who comes home for the first time since the start. An offer has its own popup.</summary>
[InitializedAtStart]
public sealed class OfferPromotion : Q_Panel
{
    const float PictureHeight = 400;

    static readonly Popup<PromotionBanner> popup = new("OfferPromotion_UGUI", (o, banner) =>
    {
        var dialog = o.Add<OfferPromotion>();
        banner.Build(o.Popup("", 1080).Pad(2, 4, 2, 12), PictureHeight, dialog.OnClose);
    });

    public static void Open(PromotionData entry)
    {
        var banner = new PromotionBanner(entry);
        if (banner.IsOffer)
            StarterOfferPack.Open(banner.Bundle!);
        else
            popup.Open(banner);
    }
}
