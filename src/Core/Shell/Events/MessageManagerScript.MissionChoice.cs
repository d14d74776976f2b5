namespace Kestrova;

public static partial class MessageManagerScript
{
    /// <summary>The panel shows another mission, which may still be locked. An open one also raises <see cref="OnMissionSelectedAction"/>.</summary>
    public static readonly Signal<MissionStaticData> NewSelectedMissionEventList = new();
    /// <inheritdoc cref="NewSelectedMissionEventList"/>
    public static void NewMissionEvent(MissionStaticData mission) => NewSelectedMissionEventList.Raise(mission);

    /// <summary>Raised when an open mission becomes the current one, with the index of its tier's page. The object is always null.</summary>
    public static readonly Signal<MissionStaticData, SceneObject?, int> OnMissionSelectedAction = new();
    /// <inheritdoc cref="OnMissionSelectedAction"/>
    public static void MissionSelectionEvent(MissionStaticData mission, SceneObject? entry, int pageIndex) =>
        OnMissionSelectedAction.Raise(mission, entry, pageIndex);

    /// <summary>Nothing in the game uses this.</summary>
    public static readonly Signal<List<string>> SearchCampaignCarouselList = new();
    public static void SearchCampaignCarousel(string name) => SearchCampaignCarouselList.Raise([name]);

    /// <summary>Asks the mission screen to go to the mission with this key. No mission has been selected yet, despite the name.</summary>
    public static readonly Signal<List<string>> NextMissionSelectedList = new();
    /// <inheritdoc cref="NextMissionSelectedList"/>
    public static void NextMissionSelected(string missionPk) => NextMissionSelectedList.Raise([missionPk]);

    /// <summary>Raised when the popup about an unlocked mission has closed. Nothing listens.</summary>
    public static readonly Signal MissionUnlockedPopUpDestroyedEvent = new();
    public static void MissionUnlockedPopUpDestroyed() => MissionUnlockedPopUpDestroyedEvent.Raise();

    /// <summary>Gives the mission panel the missions of a tier and mode, the index of the one to show, and that of the tier's page.</summary>
    public static readonly Signal<List<MissionStaticData>, int, int> OnInatializeMissionPanel = new();
    /// <inheritdoc cref="OnInatializeMissionPanel"/>
    public static void OnInatializeMissionPanelEvent(List<MissionStaticData> missions, int missionIndex, int tierIndex) =>
        OnInatializeMissionPanel.Raise(missions, missionIndex, tierIndex);

    /// <summary>Makes the mission panel show the mission with this key: the last step of <see cref="NextMissionSelectedList"/>.</summary>
    public static readonly Signal<string> OnMoveNextMission = new();
    /// <inheritdoc cref="OnMoveNextMission"/>
    public static void OnMoveNextMissionEvent(string missionPk) => OnMoveNextMission.Raise(missionPk);

    /// <summary>Raised when a tier comes into view: true if that tier is locked. Its lock doesn't change.</summary>
    public static readonly Signal<bool> OnTierLockAction = new();
    /// <inheritdoc cref="OnTierLockAction"/>
    public static void OnTierLockEvent(bool isLocked) => OnTierLockAction.Raise(isLocked);

    /// <summary>Raised after the player has followed advice about gear: they bought, upgraded or equipped some, or changed the drone.</summary>
    public static readonly Signal OnRefreshRecommandationPanel = new();
    /// <inheritdoc cref="OnRefreshRecommandationPanel"/>
    public static void RefreshRecommandationPanel() => OnRefreshRecommandationPanel.Raise();

    /// <summary>The player tries to start a mission without the gear that it needs.</summary>
    public static readonly Signal OnMissionRecommendedAction = new();
    public static void OnMissionRecommendedEvent() => OnMissionRecommendedAction.Raise();

    /// <summary>Lifts the object with this name above the dimming of a lesson (true), or puts it back. Nothing raises it.</summary>
    public static readonly Signal<bool, string> OnChangeSortingLayerAction = new();
    /// <inheritdoc cref="OnChangeSortingLayerAction"/>
    public static void OnChangeSortingLayerEvent(bool isLifted, string objectName) => OnChangeSortingLayerAction.Raise(isLifted, objectName);

    /// <summary>Draws the advice about gear above the open popup (true), or in its usual place again.</summary>
    public static readonly Signal<bool> OnChangeRecommendationSortingLayer = new();
    public static void OnChangeRecommendationSortingLayerEvent(bool isAbovePopup) =>
        OnChangeRecommendationSortingLayer.Raise(isAbovePopup);

    /// <summary>Marks the tab of the current mode, or no tab. Nothing raises it.</summary>
    public static readonly Signal<bool> OnMissionSelctionObj = new();
    public static void OnMissionSelectionObjEvent(bool isMarked) => OnMissionSelctionObj.Raise(isMarked);
}
