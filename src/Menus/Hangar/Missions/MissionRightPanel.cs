/*
 * Keeps the advice and the start button in step with the selected mission. A new selection is
 * stored, then RefreshRecommandationPanel works out the advice and the texts and ends in Refresh,
 * which sets visibility, colour, energy cost and whether the button is usable. A change of the
 * tier lock needs only Refresh. Pressing the button either launches the mission or, when required
 * gear is missing, raises an event that comes back to PlayTextAnim.
 */
namespace Kestrova;

/// <summary>The lower part of the mission screen's card: starts the mission on show, when the player has what it needs.</summary>
public sealed partial class MissionRightPanel : Component
{
    MissionStaticData? missionData;
    /// <summary>
    /// Starts as an empty object, not null, because Refresh reads it before any mission is
    /// selected.
    /// </summary>
    RecommendationData advice = new();
    bool isTierLocked;

    Button playButton = null!;
    Text heading = null!;
    Text status = null!;
    RecommendedPanelScript advicePanel = null!;

    static PlayerEnergyController Energy => PlayerEnergyController.Instance;
    static GameMode Mode => PersistentDataManager.gameMode;

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.NewSelectedMissionEventList, UpadteMissionSelect);
        Listen(MessageManagerScript.OnRefreshRecommandationPanel, RefreshRecommandationPanel);
        Listen(MessageManagerScript.OnTierLockAction, OnTierLock);
        Listen(MessageManagerScript.OnMissionRecommendedAction, PlayTextAnim);   // Play was pressed without the required gear
    }

    void UpadteMissionSelect(MissionStaticData mission)
    {
        missionData = mission;
        RefreshRecommandationPanel();
    }

    void OnTierLock(bool isLocked)
    {
        isTierLocked = isLocked;
        Refresh();
    }

    void RefreshRecommandationPanel()
    {
        if (missionData is null)
            return;

        // Players aren't told to buy for a mission that they can't fly yet.
        advice = missionData.IsInThisVersion()
            ? RecommendationSystemController.Instance.areAllMissionRequirementsSatisfied(missionData)
            : new RecommendationData();
        advicePanel.OnIntialize(advice);
        // Chosen in advance, but shown only if the requirements aren't met. With gear that is
        // merely recommended, the text is "Label_inadiquateRating", which Refresh colours amber.
        var warning = advice.isMustRequired ? "Label_matchRequirements" : "Label_inadiquateRating";
        status.Value = RecommendationSystemController.Instance.IsAllRequiremntsSatisfied() ? "" : warning;
        var title = advice.isMustRequired ? "Label_RequiredRating" : "Label_RecommendedRating";
        heading.Value = advice.m_MissionRequirementList.Count == 0 ? "" : title;
        Refresh();
    }

    void Refresh()
    {
        status.Owner.Active = status.Value != "";
        // This hides the whole row, which holds the status too, so a warning is visible only
        // together with a heading.
        heading.Owner.Parent!.Active = heading.Value != "";
        status.Colour = advice.isMustRequired ? Look.Bad : Look.Amber;
        playButton.IconAndAmount = ("energy", $"{Energy.GerEnergyRequired(Mode)}");
        playButton.Usable = !isTierLocked && missionData != null && missionData.IsOpen() && missionData.IsInThisVersion();
    }

    /// <summary>Leads to the hangar, from where a button leads back.</summary>
    static void ToHangar() => RUDID_PanelManager.GoToState(CanvasMenuHanger.Name);

    void PlayTextAnim()
    {
        foreach (var text in new[] { status, heading })
            Motion.FadeIn(text.Owner);
    }

    void OnPlayButtonPress()
    {
        // Only required gear holds up the start. When gear is just recommended, the mission
        // launches in spite of the warning.
        if (advice.isMustRequired && !RecommendationSystemController.Instance.IsAllRequiremntsSatisfied())
        {
            MessageManagerScript.OnMissionRecommendedEvent();
            RecommendedPopUpScript.OpenOnce();
            return;
        }

        MissionLaunch.StartWithEnergy();
    }
}
