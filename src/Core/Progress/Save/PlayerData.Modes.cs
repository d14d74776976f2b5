namespace Kestrova;

public sealed partial class PlayerData
{
    /// <summary>The data of the selected mode. The mission of the day is flown with the drone of the challenges.</summary>
    public PlayerModeData? GetModeData =>
        SelectedGameMode == GameMode.DailyMissionMode ? GetDfaultModeData : GetModeSpecificData(SelectedGameMode);

    /// <summary>The data of the front line, whichever mode is selected.</summary>
    public PlayerModeData? GetDfaultModeData => FindMode(GameMode.ChallengMode);

    PlayerModeData? FindMode(GameMode mode) => PlayerModeWiseData.Find(data => data.GMode == mode);

    /// <summary>
    /// The data of a mode, made when the mode is new. Modes that share a drone get it from the mode that
    /// <see cref="PersistentDataManager.GetCommonGameMode"/> returns.
    /// </summary>
    public PlayerModeData GetModeSpecificData(GameMode mode)
    {
        if (FindMode(mode) is { } modeData)
        {
            if (FindMode(PersistentDataManager.GetCommonGameMode(mode)) is { } common)
                modeData.selectedRudid = common.selectedRudid;

            return modeData;
        }

        var data = new PlayerModeData { GMode = mode };
        SetDeafultRudidModeWise(data);
        PlayerModeWiseData.Add(data);
        return data;
    }

    public void SetDeafultRudidModeWise(PlayerModeData data)
    {
        if (GetDfaultModeData is { } challenges)
            data.selectedRudid = unlockedDrones.Find(drone => drone.pk == challenges.selectedRudid?.pk);
    }

    public StoryEventData? GetStoryEvent(string eventPk) => storyEvents.Find(entry => entry.pk == eventPk);
}
