namespace Kestrova;

/// <summary>The countdown of an offer, which looks the same on all screens.</summary>
sealed class OfferTime : Component
{
    ContentBundleStaticData bundle = null!;
    Text text = null!;
    Action onOfferEnded = null!;

    public static string FormatTimeLeft(ContentBundleStaticData bundle)
    {
        StaticDataFinder.CheckContentBundleStoreOffer(bundle);   // updates IsStoreOffer, on which the end depends
        var secondsLeft = Math.Max(0, bundle.GetOfferEndTime - ServerTime.RealTime);
        return LocalizationPlatform.FormatText("Label_TimeLeft", Utility.FormatDuration(TimeSpan.FromSeconds(secondsLeft)));
    }

    public static bool UpdateAndCheckRunning(ContentBundleStaticData bundle)
    {
        StaticDataFinder.CheckContentBundleStoreOffer(bundle);
        return bundle.ISOfferActive && bundle.GetOfferEndTime > ServerTime.RealTime;
    }

    /// <summary>Adds a countdown and returns its line. <paramref name="onOfferEnded"/> is called once, when the offer is over.</summary>
    public static SceneObject Show(SceneObject o, ContentBundleStaticData bundle, Action onOfferEnded)
    {
        var text = o.IconText("timer", FormatTimeLeft(bundle), Look.PrimaryText, Font.Emphasis, Look.PrimaryText);
        var line = text.Owner.Parent!.Named("Time");
        var countdown = line.Add<OfferTime>();
        countdown.bundle = bundle;
        countdown.text = text;
        countdown.onOfferEnded = onOfferEnded;
        countdown.Every(1, countdown.CountDown);
        return line;
    }

    void CountDown()
    {
        if (UpdateAndCheckRunning(bundle))
        {
            text.Value = FormatTimeLeft(bundle);
            return;
        }

        CancelCall(CountDown);
        onOfferEnded();
    }
}
