namespace Kestrova;

/// <summary>After a victory the screen goes on to what it has opened: another mission, mode or tier.</summary>
partial class CanvasMissionScreen
{
    int waitingAnnouncements;

    public override bool IsMoving => m_missionPanelCollider.Active || maps.IsMoving || waitingAnnouncements > 0;

    /// <summary>The missions after <see cref="PlayerData.LastMissionID"/> have come with this version of the game, and are announced now.</summary>
    bool isCommingSoon;
    bool isMissionSelectDone;
    bool mustRefreshPage;

    /// <summary>
    /// Chooses what comes next: missions that are new in this version, the story after a victory, the next mission, or one that has waited
    /// since an earlier victory. That one comes only if the current mission isn't still to be won.
    /// </summary>
    void ProcessStoryPostPopup()
    {
        var last = Progress.ISNextToTierMissions ? StaticDataFinder.GetMission(Progress.LastMissionID) : null;   // the player had won all there was
        if (last is { IsComminSoon: false, unlockedMissions.Count: > 0 })
        {
            isCommingSoon = true;
            PersistentDataManager.SetMissionEventCompleted(last, isInGame: false, isCommingSoon: true);
            StartTask(MoveOn(1, CheckNextMission));
        }
        else if (PersistentDataManager.gameMode is GameMode.StoryMode or GameMode.ChallengMode
            && PersistentDataManager.GetCurrentMissionStaticData() is { } mission)
        {
            if (D_Panel_StoryPost.IsDue(mission))
                StartTask(ShowStory(mission));
            else if (PersistentDataManager.CheckMissionEventJustCompleted(mission)
                || (FtueManager.self?.ISFtueActive == true && PersistentDataManager.CheckMissionComplted(mission)))
                StartTask(MoveOn(0.5f, CheckNextMission));
            else if (!PersistentDataManager.CheckMissionEventUnlockedJustUnlock(mission.pk)   // the mission isn't still to be won
                && WaitingMission != null)
                StartTask(MoveOn(1, ToCheckMissionNavigation));
        }
    }

    Steps ShowStory(MissionStaticData mission)
    {
        yield return Until(StartTask(WaitForPopups()));
        D_Panel_StoryPost.Open(mission, () => StartTask(MoveOn(0, CheckNextMission)));
    }

    /// <summary>
    /// Goes on to the next mission after a pause, in which the old one can't be started by mistake. A player who leaves the screen
    /// meanwhile is led on the next time.
    /// </summary>
    Steps MoveOn(float seconds, Action next)
    {
        m_missionPanelCollider.Active = true;
        yield return Seconds(seconds);
        if (Q_StateManager.self!.ActiveScreen != this)
            yield break;

        using (PersistentDataManager.SaveTogether())
        {
            next();
            PersistentDataManager.SavePlayerData();
        }

        m_missionPanelCollider.Active = false;
    }

    /// <summary>Marks the victory as seen, announces the missions that it has opened, and leads the player to the next one.</summary>
    void CheckNextMission()
    {
        var mission = PersistentDataManager.GetCurrentMissionStaticData();
        if (isCommingSoon)
        {
            mission = StaticDataFinder.GetMission(Progress.LastMissionID);
            Progress.ISNextToTierMissions = false;
            Progress.LastMissionID = "";
            isCommingSoon = false;
        }

        if (mission is null)
            return;

        PersistentDataManager.SetMissionEventCompleted(mission.pk, isInGame: false);   // the victory has been seen
        if (mission.IsComminSoon)   // the missions after it come with a later version of the game
        {
            Progress.ISNextToTierMissions = true;
            Progress.LastMissionID = mission.pk;
            pages.ElementAtOrDefault(currentCampaignIndex + 1)?.RefreshCampgine();
        }

        var opened = mission.unlockedMissions.FindAll(unlocked => !unlocked.IsWon());
        var next = mission.FindNextToWin() ?? opened.FirstOrDefault();
        if (next != null)
        {
            opened.RemoveAll(toCome => !toCome.IsInThisVersion());
            StartTask(next.IsInThisVersion() ? Announce(opened) : ShowEnd());
            SetMissionNavigationList(opened);
            ChangeMode(next.missionMode);
            MessageManagerScript.NextMissionSelected(next.pk);   // asks this screen to go there
            if (next.pk == nameof(Mission.Story_T1_M1))
                AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.UnlockLivingHell);
        }
        else
            OnMoveToNextTierORMission();
    }

    /// <summary>Announces missions one after the other, each once no other popup is open.</summary>
    Steps Announce(List<MissionStaticData> opened)
    {
        foreach (var mission in opened)
        {
            yield return Until(StartTask(WaitForPopups()));
            D_Panel_MissionUnlockPopUp.SetPopUpInformation(mission);
            RUDID_PanelManager.ActivatePopUp(D_Panel_MissionUnlockPopUp.Name);
        }

        var offer = opened.Select(OfferManager.Instance.GetMissionUnlock_offerPack).FirstOrDefault(pack => pack != null);
        if (offer is null)
            yield break;

        yield return Until(StartTask(WaitForPopups()));
        OfferManager.Instance.ShowOfferPack(offer);
    }

    Steps ShowEnd()
    {
        yield return Until(StartTask(WaitForPopups()));
        D_Panel_SimpleOk.Open("Label_AllWon", "Label_AllWonDesc", okLabel: "Label_GOT_IT");
    }

    Steps WaitForPopups()
    {
        waitingAnnouncements++;
        do
            yield return Seconds(0.3f);
        while (Q_StateManager.self!.IsPopupActive);

        waitingAnnouncements--;
    }

    /// <summary>Keeps all but the first of these missions for later; the first one is shown at once.</summary>
    static void SetMissionNavigationList(List<MissionStaticData> missions)
    {
        if (missions.Count > 1)
            Progress.MissionNavigationList = [.. missions.Skip(1).Select(mission =>
                new MissionNavigationStatus { GMode = mission.missionMode, SelectedMission = mission.pk, IsNavigate = true })];
    }

    /// <summary>The first of the missions that still wait to be shown.</summary>
    static MissionNavigationStatus? WaitingMission => Progress.MissionNavigationList?.Find(entry => entry.IsNavigate);

    /// <summary>Leads the player to the first mission that still waits to be shown.</summary>
    void ToCheckMissionNavigation()
    {
        var waiting = WaitingMission;
        if (waiting is null || waiting == Progress.MissionNavigationList![^1])
            Progress.MissionNavigationList = null;

        if (waiting != null)
            GoTo(waiting);
    }

    /// <summary>Leads to a mission that has waited until the player chose its mode.</summary>
    public void NewMissionNavigate(MissionNavigationStatus entry)
    {
        Progress.MissionNavigationList?.Remove(entry);
        isMissionSelectDone = false;
        GoTo(entry);
    }

    void GoTo(MissionNavigationStatus entry)
    {
        entry.IsNavigate = false;
        ChangeMode(entry.GMode);
        MessageManagerScript.NextMissionSelected(entry.SelectedMission);
    }

    void ChangeMode(GameMode mode)
    {
        if (mode == GameMode.None || mode == PersistentDataManager.gameMode)
            return;

        PersistentDataManager.gameMode = mode;
        mustRefreshPage = true;
    }

    /// <summary>Chooses the mission, once for each opening of the screen. A mission of the next tier waits until this one is done.</summary>
    void NextMissionSelected(List<string> missionPk)
    {
        if (isMissionSelectDone || StaticDataFinder.GetMission(missionPk[0]) is not { } mission)
            return;

        var pageIndex = pages.FindIndex(page => page.tier == mission.eTierNumber);
        if (pageIndex < 0)
            return;

        isMissionSelectDone = true;
        if (pageIndex != currentCampaignIndex)
        {
            Progress.nextTierUnlockMissionKey = mission.pk;
            Progress.nextUnlockTier = mission.eTierNumber;
            if (PersistentDataManager.ISCampaignComplete(missionCampaignList[pages[currentCampaignIndex].tier]))
            {
                EnterNextTier();
                return;
            }

            mustRefreshPage = true;
            ChangeMode(PersistentDataManager.CampaignMissionMode);   // set by ISCampaignComplete
        }

        EnterTier(pages[currentCampaignIndex].tier);
        if (mustRefreshPage)
            pages[currentCampaignIndex].ShowDefaultData(isCheckTierLock: false);   // shows the new mode's missions

        mustRefreshPage = false;
        MessageManagerScript.OnMoveNextMissionEvent(mission.pk);
    }

    void OnMoveToNextTierORMission()
    {
        if (Progress.nextTierUnlockMissionKey != "")
            EnterNextTier();
        else if (!PersistentDataManager.ISCampaignComplete(missionCampaignList[pages[currentCampaignIndex].tier]))
        {
            ChangeMode(PersistentDataManager.CampaignMissionMode);   // set by ISCampaignComplete
            pages[currentCampaignIndex].ShowDefaultData(isCheckTierLock: false);
        }
        else if (currentCampaignIndex == pages.Count - 1 && CampaignProgress.WonLeastOften is { } replay)
        {
            ChangeMode(replay.missionMode);
            MessageManagerScript.NextMissionSelected(replay.pk);
        }
        else
            ScrollToPage(pages.Count - 1);
    }

    void EnterNextTier()
    {
        var pageIndex = pages.FindIndex(page => page.tier == Progress.nextUnlockTier);
        if (pageIndex < 0 || StaticDataFinder.GetMission(Progress.nextTierUnlockMissionKey) is not { } mission)
            return;

        ChangeMode(mission.missionMode);
        EnterTier(Progress.nextUnlockTier);
        ScrollToPage(pageIndex);
        MessageManagerScript.MissionSelectionEvent(mission, entry: null, pageIndex);
        pages[pageIndex].RefreshCampgine();
        pages[pageIndex].ShowDefaultData(isCheckTierLock: true);
        Progress.nextTierUnlockMissionKey = "";
        Progress.nextUnlockTier = eCampaignType.NONE;
        PersistentDataManager.SavePlayerData();
    }
}
