namespace Kestrova;

/// <summary>The bar above every screen of the menu: the player or the name of the screen, and what the player owns.</summary>
public sealed partial class CanvasMenuHeader : Q_Panel
{
    const string FreeRewardName = "Free_reward_HUD";

    static readonly CurrentInstance<CanvasMenuHeader> instance = new();

    float experience;

    protected override void OnCreated()
    {
        base.OnCreated();
        instance.Value = this;
        Listen(MessageManagerScript.OnCurrencyAdjust, RefreshPurse);
        Listen(MessageManagerScript.OnRefreshPlayerName, SetExpInfo);
        Listen(MessageManagerScript.RefreshLocalizationList, () =>
        {
            SetCurrencies(shownAmounts!);
            SetExpInfo();
        });
        Listen(Q_StateManager.OnScreenChange, (_, _) => UpdateTitle());
        Listen(D_Panel_InboxScreen.InboxRewardCountFetch, ShowInboxCount);
        Listen(EventManager.OnInboxRewardsAdded, InboxSystemController.Instance.Initialize);
        ShowInboxCount(InboxSystemController.Instance.CountNewRewards());
        RefreshPurse();
        SetExpInfo();
    }

    protected override void OnFrame()
    {
        if (PersistentDataManager.GetPlayerExperiencePoints() != experience)
            SetExpInfo();

        ShowEnergy();
    }

    /// <summary>At home shows the player; elsewhere the name of the screen, with the way back.</summary>
    void UpdateTitle()
    {
        var isHome = CanvasMenuMain.isHomeScreen();
        player.Active = isHome;
        titleRow.Active = !isHome;
        m_TOPRight.GetOrAdd<CanvasGroup>().Usable = PVP_MultiplayerData.GetCurrentScreenType is not (eScreen.MatchMaking or eScreen.PreFight);   // other players wait for this one
        title.Value = Q_StateManager.self?.ActiveScreen?.Title ?? "";
        settings.IsChosen = Q_StateManager.activeScreen?.Name == D_Panel_Options.Name;
        inbox.IsChosen = Q_StateManager.activeScreen?.Name == D_Panel_InboxScreen.Name;
    }

    void ShowInboxCount(int count) => inboxCount.Value = count < 1 ? "" : $"{count}";

    /// <summary>Opens the inbox, also offline: what is known can be read, and what the game itself has put there can be claimed.</summary>
    static void OpenInbox()
    {
        RudidFireBaseEvent.HomeHUDPanelButonAction("Inbox");
        RUDID_PanelManager.GoToState(D_Panel_InboxScreen.Name);
    }

    void SetExpInfo()
    {
        experience = PersistentDataManager.GetPlayerExperiencePoints();
        var ranks = StaticDataFinder.GetAllRanks();
        var rankIndex = PersistentDataManager.GetPlayerRank();
        name.Value = Utility.EscapeName(PersistentDataManager.GetDisplayedName());
        rank.Rank = $"{PersistentDataManager.GetPlayerLevel()}";
        if (rankIndex + 1 < ranks.Count)
        {
            var from = ranks[rankIndex].lowerThreshold;
            var to = ranks[rankIndex + 1].lowerThreshold;
            progress.Value = (experience - from) / (to - from);
            points.Value = $"{Utility.FormatAmount((int)experience - from)} / {Utility.FormatAmount(to - from)}";
        }
        else
        {
            progress.Value = 1;
            points.Value = "Label_HighestRank";
        }
    }

    /// <summary>Shows or hides the right half of the header. Some screens show only the back button.</summary>
    public static void HudAction(bool isShown) => instance.Value?.m_TOPRight.Active = isShown;

    /// <summary>Takes the screen's own way back if it has one, else goes to the previous screen. The back button and the back key call this.</summary>
    public static void BackButtonUIConstants()
    {
        if (Q_StateManager.self?.ActiveScreen?.GoBack() == false)
            RUDID_PanelManager.CallFunction(PanelFunctions.PreviousState);
    }

    /// <summary>Plays a video ad, for which the player gets gold or cash. Says so if there is none to watch.</summary>
    void HUDFreeReward()
    {
        if (HVGameVariable.Instance.Hud_Rewared is not [var currencyName, var amount] || !ISVideoAddAvailable(FreeRewardName, isShowNoVideo: true))
            return;   // if there is no video, the player knows it now

        var currency = currencyName.Contains("gold", StringComparison.OrdinalIgnoreCase) ? CurrencyType.Premium : CurrencyType.Standard;
        IronSourceRewardVedio(FreeRewardName, currency, Utility.ParseStrToInt(amount.Trim(), 0));
    }
}
