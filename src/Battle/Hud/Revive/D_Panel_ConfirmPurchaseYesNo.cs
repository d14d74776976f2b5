using HVPlugins.AdMediation;

namespace Kestrova;

/// <summary>Offers to repair the drone that was shot down, for a price or a video ad, so that the mission goes on.</summary>
public sealed partial class D_Panel_ConfirmPurchaseYesNo : Q_Panel
{
    public const string Name = "PaymentPopup_UGUI";
    const string AdPlacement = "RudidRepairReward";

    sealed record Inputs(string Title, string Description, int Cost, CurrencyType Currency, Action Yes, Action No,
        Action<int> Revive, bool IsAffordable);

    public static string descriptionText => popup.Next.Description;
    public static int purchaseCost => popup.Next.Cost;
    public static Action yesResponse => popup.Next.Yes;

    /// <summary>Called when the player gives up.</summary>
    public static Action noResponse => popup.Next.No;

    /// <summary>Called when the player has watched a video ad, which repairs the drone fully. The number, the quantity of the ad's reward, has no effect.</summary>
    public static Action<int> healthReviveByAd => popup.Next.Revive;

    Inputs inputs = null!;
    HealthLine health = null!;
    Text time = null!;
    SceneObject answers = null!;
    SceneObject warning = null!;
    bool isRepairAccepted;

    /// <summary>
    /// Sets what the next popup asks. The texts are keys; a price of 0 leaves only the other answers. <paramref name="_ingamePurchase"/> means that the
    /// player has the money: the popup then shows the repair before it calls <paramref name="inYesResponse"/>.
    /// </summary>
    public static void SetPurchaseToConfirm(string titleKey, string Descriptionkey, int Cost, CurrencyType costType,
        Action inYesResponse, Action inNoResponse, Action<int> reviveCallback, bool _ingamePurchase) =>
        popup.Next = new(titleKey, Descriptionkey, Cost, costType, inYesResponse, inNoResponse, reviveCallback, _ingamePurchase);

    /// <summary>Video ads bring the drone back only so often in a mission.</summary>
    static bool OffersVideoAd => AdMediationManager.IsVideoAdAvailable(AdPlacement)
        && Player.Drone?.Get<HealthScript>()?.reviveCnt < HVGameVariable.Instance.AdReviveCapping;

    protected override void OnFrame()
    {
        if (!PersistentDataManager.IsMatch)
            return;

        if (Keys.TakePress(Key.Escape))
            PersistentDataManager.ShowToastMethod();   // says that Escape does nothing here

        var secondsLeft = PVP_ChallengesManager.Self.MissionDuration - MissionManagerScript.MissionTimeElapsed;
        time.Value = secondsLeft > 0 ? StaticDataFinder.GetTimeRemainingText(secondsLeft) : "--";
    }

    void Pay()
    {
        if (inputs.IsAffordable)
            StartTask(ShowRepair());
        else
            End(inputs.Yes);
    }

    /// <summary>Goes on with an accepted repair that another popup has interrupted.</summary>
    protected override void OnEnabled()
    {
        if (isRepairAccepted)
            StartTask(ShowRepair());
    }

    /// <summary>Fills the health bar, and then answers yes, which repairs the drone. No other answer counts from here on.</summary>
    Steps ShowRepair()
    {
        isRepairAccepted = true;
        foreach (var answer in answers.GetAllBelow<Button>())
            answer.Usable = false;

        yield return Until(StartTask(health.Fill()));
        End(inputs.Yes);
    }

    /// <summary>Gives up. In a match against others the first refusal only warns.</summary>
    void Refuse()
    {
        if (PersistentDataManager.IsMatch && !warning.Active)
            ShowWarning(true);
        else
            End(inputs.No);
    }

    void Stay() => ShowWarning(false);

    void ShowWarning(bool isShown)
    {
        warning.Active = isShown;
        answers.Active = !isShown;
    }

    void WatchVideoAd() => WatchVideo(AdPlacement, info => End(() => inputs.Revive(info.Quantity)));

    void End(Action response)
    {
        OnClose();   // closes the popup
        response();
    }
}
