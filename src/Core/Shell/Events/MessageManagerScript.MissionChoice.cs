namespace Kestrova;

public static partial class MessageManagerScript
{
    /// <summary>The panel shows another mission, which may still be locked. An open one also raises <see cref="OnMissionSelectedAction"/>.</summary>
    public static readonly Signal<MissionStaticData> NewSelectedMissionEventList = new();
    public static void NewMissionEvent(MissionStaticData mission) => NewSelectedMissionEventList.Raise(mission);

    public static readonly Signal<MissionStaticData, SceneObject?, int> OnMissionSelectedAction = new();
    public static void MissionSelectionEvent(MissionStaticData mission, SceneObject? entry, int pageIndex) =>
        OnMissionSelectedAction.Raise(mission, entry, pageIndex);

    public static readonly Signal<List<string>> SearchCampaignCarouselList = new();
    public static void SearchCampaignCarousel(string name) => SearchCampaignCarouselList.Raise([name]);

    public static readonly Signal<List<string>> NextMissionSelectedList = new();
    public static void NextMissionSelected(string name) => NextMissionSelectedList.Raise([name]);

    public static readonly Signal MissionUnlockedPopUpDestroyedEvent = new();
    public static void MissionUnlockedPopUpDestroyed() => MissionUnlockedPopUpDestroyedEvent.Raise();

    public static readonly Signal<List<MissionStaticData>, int, int> OnInatializeMissionPanel = new();
    public static void OnInatializeMissionPanelEvent(List<MissionStaticData> missions, int index, int tier) =>
        OnInatializeMissionPanel.Raise(missions, index, tier);

    public static readonly Signal<string> OnMoveNextMission = new();
    public static void OnMoveNextMissionEvent(string missionPk) => OnMoveNextMission.Raise(missionPk);

    public static readonly Signal<bool> OnTierLockAction = new();
    public static void OnTierLockEvent(bool isLocked) => OnTierLockAction.Raise(isLocked);

    public static readonly Signal OnRefreshRecommandationPanel = new();
    public static void RefreshRecommandationPanel() => OnRefreshRecommandationPanel.Raise();

    /// <summary>The player tries to start a mission without the gear that it needs.</summary>
    public static readonly Signal OnMissionRecommendedAction = new();
    public static void OnMissionRecommendedEvent() => OnMissionRecommendedAction.Raise();

    public static readonly Signal<bool, string> OnChangeSortingLayerAction = new();
    public static void OnChangeSortingLayerEvent(bool isOn, string name) => OnChangeSortingLayerAction.Raise(isOn, name);

    /// <summary>Draws the advice about gear above the open popup (true), or in its usual place again.</summary>
    public static readonly Signal<bool> OnChangeRecommendationSortingLayer = new();
    public static void OnChangeRecommendationSortingLayerEvent(bool isAbovePopup) =>
        OnChangeRecommendationSortingLayer.Raise(isAbovePopup);

    /// <summary>Marks the tab of the current mode, or no tab. Nothing raises it.</summary>
    public static readonly Signal<bool> OnMissionSelctionObj = new();
    public static void OnMissionSelectionObjEvent(bool isMarked) => OnMissionSelctionObj.Raise(isMarked);
}
