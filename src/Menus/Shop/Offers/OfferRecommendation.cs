using System.Text.Json.Serialization;

namespace Kestrova;

/// <summary>A bundle that a member of the crew recommends, with the reason. It is only recommended while the reason is true.</summary>
public sealed class OfferRecommendation
{
    /// <summary>What has just happened to the player. "Second" is their place in a match.</summary>
    [JsonConverter(typeof(JsonStringEnumConverter<Moment>))]
    public enum Moment { TanksLeft, CrowdLeft, ShotDownTwice, TimeRanOut, NoEnergy, SecondWithoutTicket }

    /// <summary>Key of the text.</summary>
    public string Key = "";

    /// <summary>Key of the bundle.</summary>
    public string Bundle = "";

    /// <summary>Key of a mission that must be won.</summary>
    public string Won = "";

    /// <summary>The member of the crew who says it.</summary>
    public string Who = "";

    public Moment Cause;

    /// <summary>The recommendation opens by itself.</summary>
    public bool Comes;

    static List<OfferRecommendation> All => HVJsonHelper.Deserialize<List<OfferRecommendation>>(Resources.Text("offers.json")) ?? [];

    public static OfferRecommendation? FindForBundle(string bundle) => All.Find(candidate => candidate.Bundle == bundle && candidate.AppliesNow);

    /// <summary>Removes bundles whose reason isn't true now. A timed offer needs no reason, but must be running.</summary>
    public static void RemoveOutdated(List<StructProductInfo> offers)
    {
        var all = All;
        offers.RemoveAll(offer => StaticDataFinder.GetContentBundle(offer.productID)?.PackOffer is { } timedOffer
            ? !timedOffer.isOfferRunning()
            : all.Exists(candidate => candidate.Bundle == offer.productID && !candidate.AppliesNow));
    }

    bool AppliesNow => (Won == "" || StaticDataFinder.GetMission(Won)?.IsWon() == true) && Cause switch
    {
        Moment.TanksLeft => LastDefeat.Saved?.HasLanceMissedTanks == true,   // with K4M1 missiles on board, tanks were left
        Moment.CrowdLeft => LastDefeat.Saved?.HasSlingRunDry == true,   // the player was out of K4R1 rockets for a while
        Moment.ShotDownTwice => LastDefeat.Saved?.ShotDown >= 2,
        Moment.TimeRanOut => LastDefeat.Saved?.HasTimeRunOut == true,
        Moment.SecondWithoutTicket => LastMatch.Place == 2 && PersistentDataManager.GetCurrencyOwned("Tickets") == 0,
        Moment.NoEnergy => MissionLaunch.IsWaitingForEnergy,
        _ => false,
    };

    public void AddSpeech(SceneObject panel)
    {
        var speaker = Array.Find(CrewMember.All, member => member.Name == Who)!;
        var lostMission = StaticDataFinder.GetMission(LastDefeat.Saved?.Mission ?? "");
        var missionName = LocalizationPlatform.GetTranslatedText(lostMission?.nameKey ?? "", "");
        speaker.AddSpeech(panel, LocalizationPlatform.FormatText(Key, missionName), emblemSize: 72);
    }

    /// <summary>Opens an offer for which there is a reason now, but never the same one twice in a row.</summary>
    public static bool TryOpenOffer()
    {
        var recommendation = All.Find(candidate => candidate.Comes && candidate.Bundle != OfferManager.LastShown && candidate.AppliesNow);
        var bundle = StaticDataFinder.GetContentBundle(recommendation?.Bundle ?? "");
        if (bundle is not { IsShown: true })
            return false;

        OfferManager.LastShown = bundle.pk;
        StarterOfferPack.Open(bundle);
        return true;
    }
}
