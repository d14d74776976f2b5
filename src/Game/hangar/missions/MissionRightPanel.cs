namespace Kestrova;

/// Starts the mission in view, when the player has what it needs.
public sealed partial class MissionRightPanel : Component
{
    MissionStaticData? missionData;
    RecommendationData advice = new();
    bool isTierLocked;

    Button play = null!;
    Text heading = null!, status = null!;

    static PlayerEnergyController Energy => PlayerEnergyController.Instance;
    static GameMode Mode => PersistentDataManager.gameMode;

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.NewSelectedMissionEventList, UpadteMissionSelect);
        Listen(MessageManagerScript.OnRefreshRecommandationPanel, RefreshRecommandationPanel);
        Listen(MessageManagerScript.OnTierLockAction, OnTierLock);
        Listen(MessageManagerScript.OnMissionRecommendedAction, PlayTextAnim);
    }

    void UpadteMissionSelect(MissionStaticData mission)
    {
        missionData = mission;
        RefreshRecommandationPanel();
    }

    void OnTierLock(bool flag)
    {
        isTierLocked = flag;
        Refresh();
    }

    void RefreshRecommandationPanel()
    {
        if (missionData is null)
            return;
        advice = RecommendationSystemController.Instance.areAllMissionRequirementsSatisfied(missionData);
        status.Value = RecommendationSystemController.Instance.IsAllRequiremntsSatisfied() ? ""
            : advice.isMustRequired ? "Label_matchRequirements" : "Label_inadiquateRating";
        heading.Value = advice.m_MissionRequirementList.Count == 0 ? ""
            : advice.isMustRequired ? "Label_RequiredRating" : "Label_RecommendedRating";
        Refresh();
    }

    void Refresh()
    {
        (status.Owner.Active, heading.Owner.Active) = (status.Value != "", heading.Value != "");
        play.Price = ("energy", $"{Energy.GerEnergyRequired(Mode)}");
        play.Usable = !isTierLocked && missionData != null
            && (PersistentDataManager.allowLockedMissionSelect || PersistentDataManager.CheckMissionUnlocked(missionData));
    }

    void PlayTextAnim()
    {
        foreach (var text in new[] { status, heading })
            Motion.Fade(text.Owner);
    }

    void OnPlayButtonPress()
    {
        if (advice.isMustRequired && !RecommendationSystemController.Instance.IsAllRequiremntsSatisfied())
        {
            MessageManagerScript.OnMissionRecommendedEvent();
            return;
        }
        if (!Energy.HasEnergyFor(Mode))
        {
            AskForEnergy();
            return;
        }
        Rudid4HVA.MissionSelectStartEnd(Mode == GameMode.StoryMode ? "Living_Hell_Start" : "Imminent_Threat_Start",
            HVAMissionSelect.START);
        Rudid4HVA.ResetMissionValue();
        AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.MissionSelect);
        MissionLaunch.PlayMission(() => Energy.AttemptConsumeEnergy(Mode));
    }

    static void AskForEnergy()
    {
        AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.Menu_Error);
        D_Panel_EnergyExaustPopup.SetPopUpInformation("Energy_Exhausted_Heading", "Energy_Exhausted_info",
            RUDID_PanelManager.HasPopUp(D_Panel_Store.Name) ? GoToStore : null, null);
        RUDID_PanelManager.ActivatePopUp(D_Panel_EnergyExaustPopup.Name);
    }

    static void GoToStore()
    {
        D_Panel_Store.ActiveTabString = eTabPanel.ENERGY;
        RUDID_PanelManager.GoToState(D_Panel_Store.Name);
    }
}
