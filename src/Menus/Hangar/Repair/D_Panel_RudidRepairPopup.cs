using HVPlugins.AdMediation;

namespace Kestrova;

/// <summary>Repairs a damaged drone at once, for a price that falls while the player waits. Some missions may be flown without the repair.</summary>
public sealed partial class D_Panel_RudidRepairPopup : Q_Panel
{
    public const string Name = "RudidRepairPopup_UGUI";

    /// <summary>Placements of the video ads for repairs: the first ad repairs a part of the drone, the second all of it.</summary>
    static readonly string[] adPlacements = ["Rudid_Repair_Quarterly", "Rudid_Full_Repair"];

    sealed record Inputs(RudidStaticData? Drone = null, bool IsLiveEvent = false, bool IsDailyMission = false, Action? GoOn = null);

    static CurrencyType Currency => HVGameVariable.Instance.RudidRepair_CurrencyType;

    Inputs inputs = null!;
    RudidReapirData? repair;
    SceneObject facts = null!;
    SceneObject answers = null!;
    SceneObject closeButton = null!;
    HealthLine health = null!;
    CostLine price = null!;
    Text time = null!;
    Button payButton = null!;
    Button videoButton = null!;
    bool isRepaired;

    /// <summary>Sets the drone of the next popup. Before an event's mission and the mission of the day the player may fly anyway.</summary>
    public static void Init(RudidStaticData _rudid, bool _isComingFromEvents, bool _iscomingFromDailyMission) =>
        popup.Next = new(_rudid, _isComingFromEvents, _iscomingFromDailyMission, popup.Next.GoOn);

    /// <summary>For the next popup alone: starts the event's mission.</summary>
    public static Action? ContinueFromReapirPopup { set => popup.Next = popup.Next with { GoOn = value }; }

    /// <summary>Opens for the drone in use when that is too damaged for a mission. False when it may fly.</summary>
    public static bool OpenWhenNeeded(bool isDailyMission = false)
    {
        var drone = PersistentDataManager.GetCurrentRudidPK();
        if (!RudidRepairController.CanShowReapirPopup(drone) || StaticDataFinder.GetRudid(drone) is not { } record)
            return false;

        Init(record, _isComingFromEvents: false, isDailyMission);
        RUDID_PanelManager.ActivatePopUp(Name);
        return true;
    }

    protected override void OnStarted()
    {
        repair = RudidRepairController.Find(inputs.Drone?.pk);
        KeepRepairedListed(true);
        payButton.Owner.Active = repair != null;
        facts.Active = repair != null;
        ShowRepair();
    }

    /// <summary>Keeps repaired drones in the list of repairs (true), as the popup still shows one, or lets them go again.</summary>
    static void KeepRepairedListed(bool isKept)
    {
        if (RudidRepairController.Exists)
            RudidRepairController.Instance.startCheckingTimer = !isKept;
    }

    protected override void OnFrame() => ShowRepair();

    void ShowRepair()
    {
        if (repair is null || isRepaired)
            return;

        var cost = repair.GetCost(Currency);
        price.Show(Currency, cost);
        payButton.IconAndAmount = (Utility.GetCurrencySprite(Currency), Utility.FormatAmount(cost));
        videoButton.Usable = adPlacements.ElementAtOrDefault(repair.noOfAdsWatch) is { } next && AdMediationManager.IsVideoAdAvailable(next);
        if (videoButton.Usable)
            videoButton.Owner.Active = true;   // from then on it keeps its place, or a click meant for it could pay for the repair

        health.Percent = repair.GetHealthPercentage;
        time.Value = repair.GetRepairTimeText();
        if (repair.GetHealthPercentage >= 100)
            StartTask(Finish());
    }

    /// <summary>Shows the end of the repair again if another popup has interrupted it.</summary>
    protected override void OnEnabled()
    {
        if (isRepaired)
            StartTask(Finish());
    }

    Steps Finish()
    {
        isRepaired = true;
        time.Value = "Label_Repaired";
        closeButton.Active = false;
        Motion.Leave(price.Owner);
        foreach (var answer in answers.GetAllBelow<Button>())
            answer.Usable = false;

        yield return Seconds(1);
        yield return Until(StartTask(health.Fill()));
        yield return Seconds(0.5f);
        OnClose();
    }

    void Pay()
    {
        if (repair is not { GoldCost: > 0 } || isRepaired)
            return;

        var cost = repair.GetCost(Currency);
        using (PersistentDataManager.SaveTogether())
            if (PersistentDataManager.TryPurchase(Currency, cost, "Rudid_Repair", "Rudid_Repair_Sink", 1))
            {
                repair.InstantRepair();
                StartTask(Finish());
                return;
            }

        OnClose();
        D_Panel_UpgradePopUp.CreateGoToStore(Currency, cost);
    }

    void WatchVideoAd() => WatchVideo(adPlacements[repair!.noOfAdsWatch], _ =>
    {
        repair.noOfAdsWatch++;
        if (repair.noOfAdsWatch == 1)
            repair.IncreaseHealth(HVGameVariable.Instance.RudidRepair_PremiumVideoAdHealthPercentage);
        else
            repair.InstantRepair();
    });

    void FlyAnyway()
    {
        OnClose();
        if (inputs.IsDailyMission)
            DailyMissionManager.Instance.PlayDaliyMission();
        else
            inputs.GoOn?.Invoke();
    }

    protected override void OnDestroyed() => KeepRepairedListed(false);
}
