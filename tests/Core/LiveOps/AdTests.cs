/*
 * Drives the ad mediation with two fake networks and a clock that the tests set. Begin sets the
 * time, loads a configuration and registers the networks; Watch then asks for a video, and the
 * mediation calls Show on one network after the other. A network without an ad reports failure
 * inside that call, while a stocked one waits until the test reports success. Each outcome comes
 * back through AddResult as one line of text. The managers are called statically, so a test that
 * needs other rules calls Begin again before it asks for an ad.
 */
using HVPlugins.AdMediation;

namespace Kestrova.Tests;

/// <summary>Which players see ads, which network shows them, and what is paid for them.</summary>
public sealed class AdTests : IDisposable
{
    /// <summary>An advertising network. FYBER never has an ad; the other one shows its ad until the test ends it.</summary>
    sealed class Network : HVAdSDK
    {
        /// <summary>
        /// Read at each request, so a test can empty a network that is already registered.
        /// </summary>
        public bool IsEmpty;
        public readonly List<string> RequestedPlacements = [];

        void Show(string placement)
        {
            // Recorded before the check for an ad, so requests that fail are counted too.
            RequestedPlacements.Add(placement);
            // The failure arrives while the mediation is still inside its call to this network, so
            // it has to cope with moving on to the next one from there.
            if (IsEmpty)
                AdMediationManager.OnAdRequestFailed();
        }

        public override void ShowVideoAd(string placement, AdRequestInfo info) => Show(placement);
        public override void ShowInterstitialAds(string placement, AdRequestInfo info) => Show(placement);
        public override void PreloadVideoAd(string placement) { }
        public override void PreloadInterstitialAds(string placement) { }
        /// <summary>
        /// True even for an empty network, so its lack of ads shows only at the request, and the
        /// availability tests depend on the rules alone.
        /// </summary>
        public override bool IsRewardVideoAvailable(string placement) => true;
        public override bool IsInterstitialAvailable(string placement) => true;
    }

    /// <summary>
    /// A fragment without its outer braces, because Begin appends more settings to it. The names
    /// differ in case from the AdSdk values, and "nobody" has no network behind it, so the order of
    /// networks must get past both.
    /// </summary>
    const string NetworkSettings = """
        "enabledAdSdk": ["Fyber", "newsreel"], "defaultSdkOrderForVideoRewardAds": ["fyber", "nobody", "newsreel"],
        "defaultSdkOrderForInterstitialAds": ["newsreel"]
        """;

    static readonly DateTime noon = new(2031, 5, 10, 12, 0, 0);

    readonly NewPlayer player = new();
    readonly List<string> results = [];
    /// <summary>
    /// Each Begin makes a new one, so read it only after the last Begin of a test.
    /// </summary>
    Network stockedNetwork = null!;

    public AdTests() => Begin(noon);

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The config text is pasted right behind NetworkSettings, so it is either empty or starts with
    /// a comma.
    /// </summary>
    void Begin(DateTime time, string config = "")
    {
        SetClock(time);
        HVAdMediationManager.Initialize(-1);
        AdMediationConfig.Initialize($"{{ {NetworkSettings} {config} }}");
        AdMediationManager.RegisterAdSDK(AdSdk.FYBER, new SceneObject("Empty").Add<Network>(n => n.IsEmpty = true));
        stockedNetwork = new SceneObject("Full").Add<Network>();
        AdMediationManager.RegisterAdSDK(AdSdk.NEWSREEL, stockedNetwork);
    }

    /// <summary>
    /// A DateTime without a kind counts as local time in a DateTimeOffset, so noon is noon on the
    /// machine that runs the test, whatever its time zone.
    /// </summary>
    static void SetClock(DateTime local) =>
        HVTimer.Instance.SetServerTimeInMillis(new DateTimeOffset(local).ToUnixTimeMilliseconds(), shouldForceUpdate: true);

    void AddResult(AdRequestInfo info)
    {
        // The first match wins, so a failed request reads as "failed" even if its reward flag is
        // set.
        var outcome = info switch
        {
            { IsRequestFailed: true } => "failed",
            { ShouldReleaseReward: true } => "pays",
            _ => "seen",
        };
        results.Add($"{info.PlacementKey} {outcome} {info.RequestedSDK} {info.Quantity}");
    }

    string Watch(string placement)
    {
        results.Clear();
        // If no network has an ad, the failure is in the results before this call returns, and the
        // two successes below then add nothing.
        AdMediationManager.ShowVideoAd(placement, AddResult);
        AdMediationManager.OnAdRequestSuccess("Premium", 5, isVGP: false);   // only logs show isVGP
        AdMediationManager.OnAdRequestSuccess("Premium", 5, isVGP: false);   // a network that reports an ad twice pays once
        return string.Join(", ", results);
    }

    [Fact]
    public void The_next_network_shows_what_the_first_one_lacks()
    {
        // FYBER is asked first and fails, then NEWSREEL shows the ad; the 5 is the quantity passed
        // to OnAdRequestSuccess.
        Assert.Equal("gift pays NEWSREEL 5", Watch("gift"));
        stockedNetwork.IsEmpty = true;
        Assert.Equal("gift failed NEWSREEL 0", Watch("gift"));
        // An empty placement reaches no network, hence NONE; the text starts with a space because
        // the placement key is empty.
        Assert.Equal(" failed NONE 0", Watch(""));
    }

    [Fact]
    public void Another_ad_replaces_the_one_on_screen_but_a_preload_does_not()
    {
        AdMediationManager.ShowVideoAd("closed early", AddResult);
        AdMediationManager.ShowVideoAd("gift", AddResult);
        AdMediationManager.PreloadVideoAd("", AddResult);
        AdMediationManager.OnAdRequestSuccess("", 1, isVGP: false);
        // Three calls leave two results: a failure with an empty placement, as for the preload,
        // and the payment for "gift". Nothing is reported under "closed early", and the success
        // still belongs to "gift" although the preload came after it.
        Assert.Equal([" failed NONE 0", "gift pays NEWSREEL 1"], results);
    }

    /// <summary>Setting the clock back gives no new day, and a clock that was ahead for a while locks nobody out.</summary>
    [Fact]
    public void The_ads_of_a_day_are_counted_over_restarts_and_by_any_clock()
    {
        // The limit that applies here is the 3 of "Others": two ads before the restart and one
        // after it are paid, and the fourth is refused. "Gift" also covers requests for "gift".
        const string CappedPlacements = """, "placements": [{ "name": "Gift", "frequencyPerDay": { "Others": 3, "Velgia": 5 } }]""";
        Begin(noon, CappedPlacements);
        foreach (var _ in Enumerable.Range(0, 2))
            Assert.Equal("gift pays NEWSREEL 5", Watch("gift"));

        player.Restart();
        // Nine hours after noon is still the same day, so the count goes on.
        Begin(noon.AddHours(9), CappedPlacements);
        Assert.Equal("gift pays NEWSREEL 5", Watch("gift"));
        // NONE shows that the limit stops the request before any network is chosen.
        Assert.Equal("gift failed NONE 0", Watch("gift"));
        Assert.True(AdMediationManager.IsVideoAdAvailable("another"));

        player.Restart();
        // The clock now says 20 April, before the day of the last ad, and the limit still holds.
        // One day later by that same clock the ads are free again.
        Begin(noon.AddDays(-20), CappedPlacements);
        Assert.False(AdMediationManager.IsVideoAdAvailable("gift"));
        SetClock(noon.AddDays(-19));
        Assert.True(AdMediationManager.IsVideoAdAvailable("gift"));
    }

    /// <summary>
    /// Where a country is both enabled and disabled, enabled wins, and a network enabled only for
    /// other countries is shut. In the last three rows the paid range is 1 to 50: with 0 spent both
    /// kinds show, with 50 only rewarded ads, and with 51 neither. The limit for children lies
    /// between 12 and 13.
    /// </summary>
    [Theory]
    [InlineData("", -1, 0, true, true)]
    [InlineData(""", "shouldDisableAdSdksForAllCountries": true""", -1, 0, false, false)]
    [InlineData(""", "sdkNotAllowedForChildrenList": ["newsreel", "fyber"]""", 12, 0, false, false)]
    [InlineData(""", "sdkNotAllowedForChildrenList": ["newsreel", "fyber"]""", 13, 0, true, true)]
    [InlineData(""", "disabledCountryList": ["KV"]""", -1, 0, false, false)]
    [InlineData(""", "disabledCountryList": ["KV"], "enabledCountryList": ["KV"]""", -1, 0, true, true)]
    [InlineData(""", "enableAdSdkForCountry": { "NEWSREEL": ["KV"] }, "disableAdSdkForCountry": { "NEWSREEL": ["KV"] }""", -1, 0, true, true)]
    [InlineData(""", "enableAdSdkForCountry": { "NEWSREEL": ["DE"], "FYBER": ["DE"] }""", -1, 0, false, false)]
    [InlineData(""", "tierWiseAdMonetizationConfig": { "minDaysToShowRewardedAds": { "TIER_1": 0, "OTHERS": 3 } }""", -1, 0, false, true)]
    [InlineData(""", "tierWiseAdMonetizationConfig": { "minUserXPToShowInterstitialAds": { "OTHERS": 1 } }""", -1, 0, true, false)]
    [InlineData(""", "tierWiseAdMonetizationConfig": { "paidUserRangeToShowAds": { "OTHERS": { "min": 1, "max": 50 } } }""", -1, 0, true, true)]
    [InlineData(""", "tierWiseAdMonetizationConfig": { "paidUserRangeToShowAds": { "OTHERS": { "min": 1, "max": 50 } } }""", -1, 50, true, false)]
    [InlineData(""", "tierWiseAdMonetizationConfig": { "paidUserRangeToShowAds": { "OTHERS": { "min": 1, "max": 50 } } }""", -1, 51, false, false)]
    public void Ads_are_for_those_whom_the_rules_allow(string rules, float age, int spent, bool canShowRewarded, bool canShowInterstitial)
    {
        player.Game.SystemCountry = "KV";
        Begin(noon, rules);
        AdMediationManager.SaveCurrentAgeIntoPref(age);
        Assert.Equal(canShowRewarded, AdMediationManager.IsVideoAdAvailable("gift", spent));
        Assert.Equal(canShowInterstitial, AdMediationManager.IsInterstitialAdAvailable("gift", spent));
    }

    [Fact]
    public void Interstitials_keep_their_distance()
    {
        Begin(noon, """, "adMonetizationKeys": { "interstitialDelayInSec": 120, "interstitialDelayAfterLaunchInSec": 60 }""");
        string ShowAt(int seconds)
        {
            SetClock(noon.AddSeconds(seconds));
            AdMediationManager.ShowInterstitialAd("hangar", null);
            return $"{stockedNetwork.RequestedPlacements.Count}";
        }
        // Both delays must be exceeded, not just reached. After launch 60 seconds are too few and
        // 61 enough; the next ad is refused 120 seconds later, at 181, and shown at 182.
        Assert.Equal("0 1 1 2", $"{ShowAt(60)} {ShowAt(61)} {ShowAt(181)} {ShowAt(182)}");
    }

    [Theory, InlineData("""{ "enabledAdSdk": ["""), InlineData("""{ "enabledAdSdk": [null] }"""), InlineData("""{ "placements": [null] }""")]
    [InlineData("""{ "placements": [{ "name": null }] }""")]
    public void A_broken_configuration_leaves_the_one_before(string broken)
    {
        // The constructor has already loaded a good configuration. The same payment from NEWSREEL
        // shows that the text was rejected as a whole, be it cut short or with a null inside.
        AdMediationConfig.Initialize(broken);
        Assert.Equal("gift pays NEWSREEL 5", Watch("gift"));
    }
}
