namespace Kestrova;

/// <summary>
/// Enters an event: checks its conditions, takes the price of the entry once, and begins the mission. Nothing is taken before the services have
/// registered the player for the event.
/// </summary>
public sealed class EventEntryProcess : Component
{
    /// <summary>Seconds to wait for the services' answer.</summary>
    const float WaitTimeout = 15;

    /// <summary>The event that waits for the services' answer.</summary>
    EventData? pendingEvent;

    static EventManager Events => HV_AsyncController.EventManager;

    protected override void OnCreated()
    {
        EntryDeposit.PayBackWhenClosed();
        Listen(HV_AsyncMultiplayer.OnUpdateExistingLeaguesSuccessEvent, (_, tag) =>
        {
            if (IsAbout(tag))
                CompleteEntry(pendingEvent!);
        });
        Listen(HV_AsyncMultiplayer.OnUpdateExistingLeaguesFailureEvent, (_, _, tag) => Fail(tag));
        Listen(HV_AsyncMultiplayer.OnServerErrorEvent, (_, _, tag) => Fail(tag));
        Listen(HV_AsyncMultiplayer.OnNetworkFailureEvent, (_, _, tag) => Fail(tag));
        Listen(HV_AsyncMultiplayer.OnServerUnderMaintenanceEvent, (_, tag) => CancelEntry(tag));   // `LiveEventEntry` tells the player
    }

    bool IsAbout(string? tag) => pendingEvent?.league is { } league && (tag == league.type_id || tag == league.id);

    /// <summary>Does what the button of an event's card does.</summary>
    public void Press(EventData liveEvent)
    {
        if (pendingEvent != null || liveEvent is not { league: { } league, Status: HV_LeagueStatus.Started })
            return;

        if (D_Panel_LiveEventScreen.WarnIfOffline())
            return;

        if (liveEvent.IsEntryClosed)   // checked before the gear, like the next condition: nobody should buy gear for an event that they can't enter
            ShowClosed(liveEvent);
        else if (liveEvent.eligibilityData is { PlayerOwnsDrone: true, CanCarry: false })
            D_Panel_SimpleOk.Open("Label_NoWeaponTitle", LocalizationPlatform.FormatText("Event_CantCarry",
                LocalizationPlatform.GetTranslatedText(liveEvent.eligibilityData.FlownDrone?.nameKey ?? "")), backKeyAnswers: true);
        else if (!liveEvent.IsEligible)
            ShowNeeds(liveEvent);
        else if (liveEvent.modeData.Cost < 1 || liveEvent.IsPaidOnce)
        {
            RudidFireBaseEvent.EventCardButtonAction(liveEvent.modeData.EventConfig, "Play");   // only a report
            var isNewEntry = !liveEvent.bIsSelected;
            if (!Events.SelectEvent(liveEvent, GroupOf(liveEvent)))
                return;

            liveEvent.IsPaidOnce = true;
            EnterMission(liveEvent, isNewEntry);
        }
        else if (!PersistentDataManager.CanPurchase(liveEvent.modeData.CurrencyType, liveEvent.modeData.Cost))
            D_Panel_UpgradePopUp.CreateGoToStore(liveEvent.modeData.CurrencyType, liveEvent.modeData.Cost);
        else
            EventEntryPopup.Open(liveEvent, () => Pay(liveEvent, league));
    }

    /// <summary>Tells players that they are too late, and pays their entry back.</summary>
    public static void ShowClosed(EventData liveEvent)
    {
        EntryDeposit.PayBack(liveEvent);
        D_Panel_SimpleOk.Open("Event_EntryClosed",
            LocalizationPlatform.FormatText("Event_EntryClosed_Body", $"{(int)liveEvent.modeData.BufferTimeBeforeEventFinish / 60}"), backKeyAnswers: true);
    }

    static void ShowNeeds(EventData liveEvent)
    {
        if (liveEvent.eligibilityData is { PlayerOwnsDrone: true, PlayerOwnsWeapons: true })
            D_Panel_SimpleOk.Open(liveEvent.Name, EventTexts.FormatRequiredRank(liveEvent), backKeyAnswers: true);
        else
            D_Panel_EventCriteriaPopup.Open(liveEvent);
    }

    /// <summary>The group of players in which the player is ranked. Everybody begins in the lowest one; most events have no groups.</summary>
    static string GroupOf(EventData liveEvent)
    {
        if (liveEvent.mode != eGameMode.HALLOWWEEN_EVENT)
            return "";

        return liveEvent is { bIsSelected: true, selectedGroup.Length: > 0 } ? liveEvent.selectedGroup : nameof(ePlayerLeaderboardBucket.BASIC);
    }

    void Pay(EventData liveEvent, HV_League league)
    {
        if (D_Panel_LiveEventScreen.WarnIfOffline())
            return;

        if (!liveEvent.IsOpen)
        {
            ShowClosed(liveEvent);   // the event has closed while the player was deciding
            return;
        }

        pendingEvent = liveEvent;
        RudidFireBaseEvent.EventCardButtonAction(liveEvent.modeData.EventConfig, "Enter");
        PopupSpawner.ShowPleaseWait();
        Forget(league);   // otherwise the services wouldn't be asked again after a refusal
        if (!Events.SelectEvent(liveEvent, GroupOf(liveEvent)))   // asks the services to let the player join
            Fail(league.id);
        else if (league.type_id == "")
            CompleteEntry(liveEvent);   // the services don't register players for such a league
        else
            StartTask(FailAfterTimeout());
    }

    static void Forget(HV_League league) => HV_Player.Current?.existingLeagues.Remove(league.type_id);

    Steps FailAfterTimeout()
    {
        yield return RealSeconds(WaitTimeout);
        Fail(pendingEvent?.league?.id);
    }

    void End()
    {
        StopTask(nameof(FailAfterTimeout));
        pendingEvent = null;
        PopupSpawner.ClosePleaseWait();
    }

    void Fail(string? tag)
    {
        if (CancelEntry(tag))
            D_Panel_SimpleOk.Open("Label_Caution", "Server_error_Msg", backKeyAnswers: true);
    }

    /// <summary>Ends the attempt to enter: the player isn't in the event. False when the answer is about something else.</summary>
    bool CancelEntry(string? tag)
    {
        if (!IsAbout(tag))
            return false;

        var refusedEvent = pendingEvent!;
        End();
        Forget(refusedEvent.league!);
        refusedEvent.bIsSelected = false;
        return true;
    }

    void CompleteEntry(EventData liveEvent)
    {
        End();
        if (!liveEvent.IsOpen)
        {
            ShowClosed(liveEvent);
            return;
        }

        liveEvent.Restore(HV_AsyncMultiplayer.Instance!.GetExistingEventsData(liveEvent.league!.id));   // the player may have paid on another machine
        if (!liveEvent.IsPaidOnce)
        {
            if (!EntryDeposit.Pay(liveEvent))
                return;

            liveEvent.IsPaidOnce = true;
            liveEvent.SaveProgress();
        }

        EnterMission(liveEvent, isNewEntry: true);
    }

    static void EnterMission(EventData liveEvent, bool isNewEntry)
    {
        EventMission.Select(liveEvent, isNewEntry);
        if (StaticDataFinder.GetRudid(PersistentDataManager.GetCurrentRudidPK()) is { } drone && RudidRepairController.CanShowReapirPopup(drone.pk))
        {
            D_Panel_RudidRepairPopup.ContinueFromReapirPopup = () => Begin(liveEvent);
            D_Panel_RudidRepairPopup.Init(drone, _isComingFromEvents: true, _iscomingFromDailyMission: false);
            RUDID_PanelManager.ActivatePopUp(D_Panel_RudidRepairPopup.Name);
        }
        else
            Begin(liveEvent);
    }

    /// <summary>Begins the mission, unless the event has closed while the drone was being repaired.</summary>
    static void Begin(EventData liveEvent)
    {
        if (!liveEvent.IsOpen)
        {
            EventMission.Deselect();
            ShowClosed(liveEvent);
            return;
        }

        Events.SetCurrentGlobalEvent();   // joins the season, where the points count, too
        if (liveEvent.bStoryPopupShown)
        {
            MissionLaunch.Start();
            return;
        }

        liveEvent.bStoryPopupShown = true;
        EventMission.ShowBriefing(liveEvent, mayStart: true);
    }
}
