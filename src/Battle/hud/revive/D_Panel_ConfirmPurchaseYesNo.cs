namespace Kestrova;

/// Asks in the middle of a mission whether the player pays to go on, or watches a clip for it.
public sealed partial class D_Panel_ConfirmPurchaseYesNo : Q_Panel
{
    public const string Name = "PaymentPopup_UGUI";
    const string Clip = "RudidRepairReward";

    sealed class Request
    {
        public string Title = "", Description = "";
        public int Cost;
        public CurrencyType Currency;
        public Action? Yes, No;
        public Action<int>? Revive;
        public bool IsPaidFromPurse;
    }

    static readonly PerGame<Request> request = new();

    public static string descriptionText => request.Value.Description;
    public static int purchaseCost => request.Value.Cost;
    public static Action? yesResponse => request.Value.Yes;
    public static Action? noResponse => request.Value.No;
    public static Action<int>? healthReviveByAd => request.Value.Revive;

    HealthLine health = null!;
    Text time = null!;
    SceneObject answers = null!, warning = null!;

    /// For the next popup. The texts are keys; a price of 0 leaves only the other answers. What is paid from the purse
    /// repairs the drone before 'inYesResponse' is called.
    public static void SetPurchaseToConfirm(string titleKey, string Descriptionkey, int Cost, CurrencyType costType,
        Action inYesResponse, Action inNoResponse, Action<int> reviveCallback, bool _ingamePurchase)
    {
        var next = request.Value;
        (next.Title, next.Description, next.Cost, next.Currency) = (titleKey, Descriptionkey, Cost, costType);
        (next.Yes, next.No, next.Revive, next.IsPaidFromPurse) = (inYesResponse, inNoResponse, reviveCallback, _ingamePurchase);
    }

    /// Clips bring the drone back only so often in a mission.
    static bool OffersClip => AdMediationManager.IsVideoAdAvailable(Clip)
        && Scene.FindByTag("Zuvez")?.Get<HealthScript>()?.reviveCnt < HVGameVariable.Instance.AdReviveCapping;

    static bool IsMatch => PersistentDataManager.gameMode == GameMode.PVPMode;

    protected override void OnFrame()
    {
        if (!IsMatch)
            return;
        if (Keys.Take(Key.Escape))
            PersistentDataManager.ShowToastMethod();
        var left = PVP_ChallengesManager.Self.MissionDuration - MissionManagerScript.MissionTimeElapsed;
        time.Value = left > 0 ? StaticDataFinder.GetTimeRemainingText(left, true) : "--";
    }

    void Pay()
    {
        if (request.Value.IsPaidFromPurse)
            StartTask(Repair());
        else
            End(yesResponse);
    }

    /// No other answer counts from here on.
    Steps Repair()
    {
        foreach (var answer in answers.GetAllBelow<Button>())
            answer.Usable = false;
        yield return Until(StartTask(health.Fill()));
        End(yesResponse);
    }

    /// In a match against others the first refusal only warns.
    void Refuse()
    {
        if (IsMatch && !warning.Active)
            (warning.Active, answers.Active) = (true, false);
        else
            End(noResponse);
    }

    void Stay() => (warning.Active, answers.Active) = (false, true);

    void WatchClip() => AdMediationManager.ShowVideoAd(Clip, quantity => End(() => healthReviveByAd?.Invoke(quantity)));

    void End(Action? response)
    {
        OnClose();
        response?.Invoke();
    }
}
