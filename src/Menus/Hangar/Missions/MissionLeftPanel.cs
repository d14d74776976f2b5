namespace Kestrova;

/// <summary>The upper part of the mission screen's card: shows the missions of a tier and a mode, one at a time, as far as they are unlocked.</summary>
public sealed partial class MissionLeftPanel : Component
{
    List<MissionStaticData> missions = [];
    int viewableCount;
    int shownTierIndex;

    /// <summary>The index of the mission on show. If that is locked, the player's current mission is another one.</summary>
    public int CurrentMissionIndex { get; private set; }

    /// <summary>The first mission can always be looked at.</summary>
    public static int CountViewable(List<MissionStaticData> missions) => PersistentDataManager.allowLockedMissionSelect
        ? missions.Count
        : Math.Max(1, missions.TakeWhile(mission => PersistentDataManager.CheckMissionUnlocked(mission)).Count());

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.OnInatializeMissionPanel, InitializePanel);
        Listen(MessageManagerScript.OnMoveNextMission, OnNextMission);
        Listen(UISnap.OnMoveNextScreen, MoveToNextScreen);
    }

    /// <summary>Does nothing for a locked tier: the missions shown before stay.</summary>
    void InitializePanel(List<MissionStaticData> list, int missionIndex, int tierIndex)
    {
        if (!MissionCampaign.IsUnlocked((eCampaignType)(tierIndex + 1)))
            return;

        m_NoData.Active = list.Count == 0;
        content.Active = list.Count > 0;
        if (list.Count == 0)
            return;

        missions = list;
        shownTierIndex = tierIndex;
        viewableCount = CountViewable(list);
        MissionSelection(missionIndex < viewableCount ? missionIndex : 0);
        After(0.1f, UpdateScrollData);   // on a new screen the pager doesn't listen yet
    }

    void OnNextMission(string missionPk)
    {
        var index = missions.FindIndex(mission => mission.pk == missionPk);
        if (index >= 0)
            MissionSelection(index);
    }

    /// <summary>Shows the mission with this index, an earlier one too. Does nothing if the player can't reach it yet.</summary>
    void MoveToNextScreen(int index)
    {
        if (index >= viewableCount)
            return;

        MissionSelection(index);
        var isStory = PersistentDataManager.gameMode == GameMode.StoryMode;
        Rudid4HVA.MissionSelectStartEnd(isStory ? "Living_Hell_Select" : "Imminent_Threat_Select", HVAMissionSelect.SELECT);
    }

    /// <summary>A locked mission is shown, but doesn't become the current one.</summary>
    void MissionSelection(int missionIndex)
    {
        CurrentMissionIndex = missionIndex;
        var mission = missions[missionIndex];
        if (mission.IsOpen())
            MessageManagerScript.MissionSelectionEvent(mission, entry: null, shownTierIndex);

        Show(mission);
        MessageManagerScript.NewMissionEvent(mission);
        UpdateScrollData();
    }

    void UpdateScrollData()
    {
        UISnap.OnSetCurrentScreen.Raise(CurrentMissionIndex);
        UISnap.OnSetMaxScreen.Raise(viewableCount);
        // Despite the signal's name, true enables the button.
        UISnap.OnSetButtonInactive.Raise(0, CurrentMissionIndex > 0);
        UISnap.OnSetButtonInactive.Raise(1, CurrentMissionIndex < viewableCount - 1);
    }
}
