namespace Kestrova;

/// <summary>
/// The way into an event: everything is looked at, then the entry is paid, once, and the mission begins. Nothing is taken before the
/// services have written down that the player is in it.
/// </summary>
public sealed class EventEntry : Component
{
    /// <summary>Seconds until nobody waits any longer for the services.</summary>
    const float Patience = 15;

    /// <summary>What the player is about to pay for.</summary>
    EventData? awaited;

    static EventManager Events => HV_AsyncController.EventManager;

    protected override void OnCreated()
    {
        EntryDeposit.PayBackWhenClosed();
        Listen(HV_AsyncMultiplayer.OnUpdateExistingLeaguesSuccessEvent, (_, tag) =>
        {
            if (IsAbout(tag))
                Confirm(awaited!);
        });
        Listen(HV_AsyncMultiplayer.OnUpdateExistingLeaguesFailureEvent, (_, _, tag) => Fail(tag));
        Listen(HV_AsyncMultiplayer.OnServerErrorEvent, (_, _, tag) => Fail(tag));
        Listen(HV_AsyncMultiplayer.OnNetworkFailureEvent, (_, _, tag) => Fail(tag));
        Listen(HV_AsyncMultiplayer.OnServerUnderMaintenanceEvent, (_, tag) => TakeBack(tag));   // `LiveEventEntry` tells the player
    }

    bool IsAbout(string? tag) => awaited?.league is { } league && (tag == league.type_id || tag == league.id);

    /// <summary>Does what the button of an event's card does.</summary>
    public void Press(EventData of)
    {
        if (awaited != null || of is not { league: { } league, Status: HV_LeagueStatus.Started })
            return;

        if (D_Panel_LiveEventScreen.IsOffline())
            return;

        if (of.IsEntryClosed)   // this and the next come first: nobody should buy gear for an event that they can't enter
            ShowClosed(of);
        else if (of.eligibilityData is { HasDrone: true, CanCarry: false })
            D_Panel_SimpleOk.Open("Label_NoWeaponTitle", EventTexts.Say("Event_CantCarry",
                LocalizationPlatform.GetTranslatedText(of.eligibilityData.Flown?.nameKey ?? "")), useBackInput: true);
        else if (!of.IsEligible)
            ShowNeeds(of);
        else if (of.modeData.Cost < 1 || of.IsPaidOnce)
        {
            RudidFireBaseEvent.EventCardButtonAction(of.modeData.EventConfig, "Play");
            var isFirst = !of.bIsSelected;
            if (!Events.SelectEvent(of, GroupOf(of)))
                return;

            of.IsPaidOnce = true;
            Fly(of, isFirst);
        }
        else if (!PersistentDataManager.CanPurchase(of.modeData.CurrencyType, of.modeData.Cost))
            D_Panel_UpgradePopUp.CreateGoToStore(of.modeData.CurrencyType, of.modeData.Cost);
        else
            EventEntryPopup.Open(of, () => Pay(of, league));
    }

    /// <summary>Tells players that they are too late, and pays their entry back.</summary>
    public static void ShowClosed(EventData of)
    {
        EntryDeposit.PayBack(of);
        D_Panel_SimpleOk.Open("Event_EntryClosed", LocalizationPlatform.GetTranslatedText("Event_EntryClosed_Body")
            .Fill($"{(int)of.modeData.BufferTimeBeforeEventFinish / 60}"), useBackInput: true);
    }

    static void ShowNeeds(EventData of)
    {
        if (of.eligibilityData is { HasDrone: true, HasWeapons: true })
            D_Panel_SimpleOk.Open(of.Name, EventTexts.NeedsRank(of), useBackInput: true);
        else
            D_Panel_EventCriteriaPopup.Open(of);
    }

    /// <summary>Everybody begins in the lowest bucket.</summary>
    static string GroupOf(EventData of) => of.mode != eGameMode.HALLOWWEEN_EVENT ? ""
        : of is { bIsSelected: true, selectedGroup.Length: > 0 } ? of.selectedGroup
        : nameof(ePlayerLeaderboardBucket.BASIC);

    void Pay(EventData of, HV_League league)
    {
        if (D_Panel_LiveEventScreen.IsOffline())
            return;

        if (!of.IsOpen)
        {
            ShowClosed(of);   // the player has thought about it for long
            return;
        }

        awaited = of;
        RudidFireBaseEvent.EventCardButtonAction(of.modeData.EventConfig, "Enter");
        PopupSpawner.ShowPleaseWait();
        Forget(league);   // what was refused before is said again
        if (!Events.SelectEvent(of, GroupOf(of)))
            Fail(league.id);
        else if (league.type_id == "")
            Confirm(of);   // there is nothing that the services would write down
        else
            StartTask(GiveUp());
    }

    static void Forget(HV_League league) => HV_Player.Current?.existingLeagues.Remove(league.type_id);

    Steps GiveUp()
    {
        yield return RealSeconds(Patience);
        Fail(awaited?.league?.id);
    }

    void End()
    {
        StopTask(nameof(GiveUp));
        awaited = null;
        PopupSpawner.ClosePleaseWait();
    }

    void Fail(string? tag)
    {
        if (TakeBack(tag))
            D_Panel_SimpleOk.Open("Label_Caution", "Server_error_Msg", useBackInput: true);
    }

    /// <summary>Ends the attempt to enter: the player isn't in the event. False when the answer is about something else.</summary>
    bool TakeBack(string? tag)
    {
        if (!IsAbout(tag))
            return false;

        var refused = awaited!;
        End();
        Forget(refused.league!);
        refused.bIsSelected = false;
        return true;
    }

    void Confirm(EventData paid)
    {
        End();
        if (!paid.IsOpen)
        {
            ShowClosed(paid);
            return;
        }

        paid.Restore(HV_AsyncMultiplayer.Instance!.GetExistingEventsData(paid.league!.id));   // the player may have paid on another machine
        if (!paid.IsPaidOnce)
        {
            if (!EntryDeposit.Pay(paid))
                return;

            paid.IsPaidOnce = true;
            paid.SaveProgress();
        }

        Fly(paid, isFirst: true);
    }

    static void Fly(EventData paid, bool isFirst)
    {
        EventMission.Enter(paid, isFirst);
        if (StaticDataFinder.GetRudid(PersistentDataManager.GetCurrentRudidPK()) is { } drone && RudidRepairController.CanShowReapirPopup(drone.pk))
        {
            D_Panel_RudidRepairPopup.ContinueFromReapirPopup = () => Begin(paid);
            D_Panel_RudidRepairPopup.Init(drone, true, false);
            RUDID_PanelManager.ActivatePopUp(D_Panel_RudidRepairPopup.Name);
        }
        else
            Begin(paid);
    }

    /// <summary>Begins the mission, unless the event has closed while the drone was being repaired.</summary>
    static void Begin(EventData paid)
    {
        if (!paid.IsOpen)
        {
            EventMission.Leave();
            ShowClosed(paid);
            return;
        }

        Events.SetCurrentGlobalEvent();
        if (paid.bStoryPopupShown)
        {
            MissionLaunch.Start();
            return;
        }

        paid.bStoryPopupShown = true;
        EventMission.ShowBriefing(paid, mayStart: true);
    }
}
