namespace Kestrova;

/// <summary>The drone's death: the game stands still while the player decides whether to bring it back. Each time costs more.</summary>
public sealed partial class HealthScript
{
    sealed class ReviveState
    {
        public bool IsAwaitingAnswer;
    }

    static readonly PerGame<ReviveState> reviveState = new();

    /// <summary>True while the player decides whether to revive the drone; false again once it is down for good.</summary>
    public static bool rudidDead { get => reviveState.Value.IsAwaitingAnswer; private set => reviveState.Value.IsAwaitingAnswer = value; }

    public int reviveCost;
    public int reviveMultiplier = 1;

    /// <summary>How often an advertisement has brought the drone back.</summary>
    public int reviveCnt;

    /// <summary>The killer, remembered while the player decides about a revival.</summary>
    SceneObject? continueDeathKilledBy { get => field.NullIfDestroyed(); set; }

    int Price => reviveMultiplier * reviveCost;
    bool CanPay => PersistentDataManager.GetCurrencyOwned($"{CurrencyType.Premium}") >= Price;

    static int ReadReviveCost() =>
        Utility.ParseStrToInt(StaticDataFinder.GetGlobalConstant("SAVEME_RPCOST")?.value, 0);

    void OfferRevive(SceneObject? killer)
    {
        continueDeathKilledBy = killer;
        rudidDead = true;
        MessageManagerScript.PauseGameEvent();
        ShowRevivePopup();
        PersistentDataManager.RudidReviveCount++;
    }

    void ShowRevivePopup()
    {
        D_Panel_ConfirmPurchaseYesNo.SetPurchaseToConfirm("Label_Revive",
            CanPay ? "Label_ReviveDesc" : "Label_ReviveBuyCurrencyDesc", Price, CurrencyType.Premium,
            Revive, ContinueDeath, ReviveByAd, CanPay);
        RUDID_PanelManager.ActivatePopUp(D_Panel_ConfirmPurchaseYesNo.Name, hidesScreen: PersistentDataManager.gameMode != GameMode.PVPMode);
    }

    /// <summary>Brings the drone back for gold. A player who can't pay sees the shop, and is asked again afterwards.</summary>
    public void Revive()
    {
        if (!CanPay)
        {
            ShowRevivePopup();
            RUDID_PanelManager.ActivatePopUp(RUDID_PanelManager.StorePopupName);
            return;
        }

        var price = Price;
        ReviveFor(price);
        reviveMultiplier++;
        // Only reports the price, which ReviveFor has taken.
        PersistentDataManager.GowAdjustCurrency($"{CurrencyType.Premium}", -price, "Reviving", "Reviving_Sink", -1);
        Rudid_Analytics_Adapter.TrackRepair(PersistentDataManager.GetCurrentRudidPK(), price);
    }

    public void ReviveByAd(int quantity)
    {
        ReviveFor(0);
        reviveCnt++;
    }

    void ReviveFor(int price)
    {
        if (Q_StateManager.activeScreen is { } screen)
            screen.Active = true;

        MessageManagerScript.ToggleRudidDeathEvent();   // the drone is back
        PersistentDataManager.AdjustCurrency($"{CurrencyType.Premium}", -price);
        MessageManagerScript.ReplenishAmmoOnDeath();   // nothing listens
        MessageManagerScript.UnPauseGameEvent();
        m_Health = m_HealthMax;
        m_Dead = false;
        rudidDead = false;
        if (PluginKeyMaster.Instance.OnlineMode)
            GameSync.SaveGameOnServer();

        if (PersistentDataManager.gameMode == GameMode.PVPMode)
            MessageManagerScript.PvpChangeIngameScreen();   // clears the picture
    }

    public void ContinueDeath()
    {
        rudidDead = false;
        DieForGood(continueDeathKilledBy ?? Owner, isSuicide: false);
        MessageManagerScript.UnPauseGameEvent();
    }
}
