namespace Kestrova;

/// <summary>A button over the map that shows how long an offer of upgrades still runs, and opens the offer again.</summary>
sealed class MaxoutOfferMissionScreen : Component
{
    Button button = null!;

    static PlayerData Progress => PersistentDataManager.playerData!;

    static ContentBundleStaticData? Bundle =>
        StaticDataFinder.GetContentBundle(Progress.maxoutOfferID) is { PackOffer: { } offer } bundle && offer.isOfferRunning() ? bundle : null;

    /// <summary>Builds the button that leads to the offer. It's hidden while there is no offer.</summary>
    public static Button Build(SceneObject o)
    {
        var button = o.Button("", "upgrade").Named("MaxoutOffer");
        button.Clicked = OpenOffer;
        button.Owner.Parent!.Add<MaxoutOfferMissionScreen>(screen => screen.button = button);
        return button;
    }

    /// <summary>Does nothing if the offer has ended since the button was last updated.</summary>
    static void OpenOffer()
    {
        if (Bundle is { } bundle)
            StarterOfferPack.Open(bundle);
    }

    /// <summary>Saves an offer of upgrades that runs for a while, so that the map shows it.</summary>
    public static void SaveOffer(ContentBundleStaticData bundle)
    {
        if (bundle is not { isUpgradeOffer: true, PackOffer.Duration: > 0 })
            return;

        Progress.maxoutOfferID = bundle.pk;
        PersistentDataManager.SavePlayerData();
    }

    protected override void OnStarted()
    {
        Every(1, Refresh);
        Refresh();
    }

    void Refresh()
    {
        var bundle = Bundle;
        button.Owner.Active = bundle != null;
        if (bundle is null)
            Progress.maxoutOfferID = "";
        else
            button.Label = $"{LocalizationPlatform.GetTranslatedText(bundle.displayNameKey)} · {OfferTime.FormatTimeLeft(bundle)}";
    }
}
