namespace Kestrova;

/// <summary>
/// Shows players who come back to the menu what waits for them: one popup at most each time, the most important one. The others wait for
/// the next time, and until then their panels say what there is. What becomes known later waits until the player is idle. While nothing
/// can be saved online, players are asked on every screen: with each flight they have more to lose.
/// </summary>
public sealed class Homecoming : Component
{
    const float CheckInterval = 0.5f;

    /// <summary>Seconds without a press before something may open.</summary>
    const float QuietDuration = 3;

    bool isFirstFrame;
    bool mayGreet;
    bool hasShownPopup;
    bool hasBeenAsked;
    bool hasSeenOffer;
    bool hasBeenInvited;

    static bool IsBusy => Q_StateManager.self!.IsPopupActive || PersistentDataManager.IsShowNotification;

    static bool IsInLesson => FtueManager.self?.HasLesson == true;

    /// <summary>The player's choice may restart the game. That would cost them the match, and a popup would hide the code that they tell their friends.</summary>
    static bool IsAmongOthers => PhotonManager.IsUserConnectedToRoom
        || PVP_MultiplayerData.GetCurrentScreenType is eScreen.PlayWithFriends or eScreen.MatchMaking or eScreen.PreFight;

    /// <summary>The first lessons are still to come.</summary>
    static bool IsBeginner => !PersistentDataManager.IsFTUETutorialStateFinished(eFTUE_SAVE_STATE.Path_Selection);

    protected override void OnCreated()
    {
        PersistentDataManager.IsShowNotification = false;   // what was shown in the last scene has gone with it
        CloudSave.Instance?.Difference?.WasShown = false;
        Listen(Q_StateManager.OnScreenChange, (_, _) => Arrive());
        Every(CheckInterval, ShowPopupWhenIdle);
    }

    void Arrive()
    {
        isFirstFrame = true;
        mayGreet = true;
        hasShownPopup = false;
    }

    protected override void OnFrame()
    {
        if (isFirstFrame)
            ShowNextPopup();

        isFirstFrame = false;
    }

    void ShowPopupWhenIdle()
    {
        if (Keys.IdleSeconds < QuietDuration)
            return;

        ShowNextPopup();
        if (!IsBusy && !IsInLesson && !IsAmongOthers && Q_StateManager.self!.ActiveScreen is { IsMoving: false })
            TryAskAboutProgress();
    }

    /// <summary>Opens the first popup that is due. Each method below returns true once it has opened its popup.</summary>
    void ShowNextPopup()
    {
        if (hasShownPopup || IsBusy)
            return;

        hasShownPopup = TryCelebrateRank() || IsInLesson;   // after a lesson, other popups wait for the next time
        if (hasShownPopup)
            return;

        if (CanvasMenuMain.isHomeScreen())
            hasShownPopup = TryAskAboutProgress() || (mayGreet && !IsBeginner && TryGreet());
        else if (Q_StateManager.activeScreen?.Name == CanvasMissionScreen.Name)
            hasShownPopup = TryExplainEvents();

        mayGreet = false;
    }

    static bool TryCelebrateRank()
    {
        if (!D_Panel_RankUP.HasUnpaidRewards)
        {
            if (Prefs.GetInt(PersistentDataManager.PendingRankUpKey) == 1)
                Prefs.Set(PersistentDataManager.PendingRankUpKey, 0);   // lessons wait for a celebration that won't come

            return false;
        }

        RUDID_PanelManager.ActivatePopUp(D_Panel_RankUP.Name);
        return true;
    }

    /// <summary>Announces live events, once, where missions are chosen.</summary>
    static bool TryExplainEvents()
    {
        if (PersistentDataManager.playerData is not { IsLeEventUnlock: false } player || !LiveEventEntry.IsUnlocked(LiveEventEntry.EventScreenName))
            return false;

        player.IsLeEventUnlock = true;
        PersistentDataManager.SavePlayerData();
        CanvasMenuMain.SaveGame();
        D_Panel_SimpleOk.Open("LE_Info_Title_Label", "Label_LeUnlock_Body", LiveEventEntry.GOTOLiveEvent);
        return true;
    }

    bool TryAskAboutProgress() => TryReportLostAccount() || TryCompareProgress() || TryAskToSignIn();

    /// <summary>Asks about each difference once. Players who close the question are asked again after their next flight.</summary>
    static bool TryCompareProgress()
    {
        if (CloudSave.Instance?.Difference is not { WasShown: false } difference)
            return false;

        ProgressComparison.Open(difference);
        return true;
    }

    /// <summary>Asks once for each visit of the menu; the settings keep the way open.</summary>
    bool TryAskToSignIn()
    {
        if (hasBeenAsked || !CloudSave.IsSignedOut)
            return false;

        AccountPopup.SignInAgain();
        hasBeenAsked = true;
        return true;
    }

    static bool TryReportLostAccount()
    {
        if (!CloudSave.HasLostAccount)
            return false;

        D_Panel_SimpleYesNo.Open("Label_Cloud_Save", "Label_Account_Lost", AccountPopup.Connect, yesLabel: "Label_Account_Connect", noLabel: "Label_NotNow");
        CloudSave.HasLostAccount = false;
        return true;
    }

    bool TryGreet() =>
        HV_DailyReward.Instance.TryOpenOnce() || D_Panel_DailyMissionPopUp.TryExplain() || TryShowOffer() || TryShowNews() || TryInvite();

    /// <summary>Shows an offer, once after each flight.</summary>
    bool TryShowOffer()
    {
        if (hasSeenOffer || !PersistentDataManager.IsFTUETutorialStateFinished(eFTUE_SAVE_STATE.First_ImminentThreat))
            return false;

        if (OfferManager.Instance.GetStarterPack() is not { } offer)
        {
            hasSeenOffer = OfferRecommendation.TryOpenOffer();
            return hasSeenOffer;
        }

        OfferManager.Instance.ShowOfferPack(offer);
        hasSeenOffer = true;
        return true;
    }

    /// <summary>Invites to connect an account, at most once for each visit of the menu.</summary>
    bool TryInvite()
    {
        if (hasBeenInvited || OnlineServices.Url == "")
            return false;

        hasBeenInvited = true;
        return AccountInvitation.TryOpen();
    }

    static ref bool HasShownNews => ref PersistentDataManager.IsGameSession;

    /// <summary>Shows the news, once in a session, after the first lessons.</summary>
    static bool TryShowNews()
    {
        if (HasShownNews || !PersistentDataManager.IsFTUETutorialStateFinished(eFTUE_SAVE_STATE.ImminentThreat)
            || PersistentDataManager.m_PromotionEvent is not { } news)
            return false;

        HasShownNews = true;
        news.ShowAvailableNewPromotion();
        return IsBusy;
    }
}
