namespace Kestrova;

/// Notes on a mission what its results need: the player's experience before it, the booster that multiplies what he gains,
/// and that it is still to be paid.
public sealed class XPManagerScript : Component
{
    const string Booster = nameof(GiftType.XPBooster);

    protected override void OnCreated() => Listen(MessageManagerScript.MissionEndEventList, OnMissionEnd);

    protected override void OnStarted()
    {
        if (PersistentDataManager.playerData != null)
            PersistentDataManager.SetExperiencePointsBeforeMission();
    }

    void OnMissionEnd(MissionState end)
    {
        if (end is MissionState.Invalid or MissionState.InProgress || PersistentDataManager.playerData is not { } player)
            return;
        if (PersistentDataManager.IsBoosterEquiped(GiftType.XPBooster) && PersistentDataManager.UseGift(Booster, true)
            && StaticDataFinder.GetGift(Booster) is { } gift)
            Prefs.Set("XPBonusMultiplier", (int)gift.amount + 1);
        if (PersistentDataManager.gameMode != GameMode.PVPMode)
            (player.UnpaidMission, player.UnpaidEnd, player.UnpaidMode) =
                (player.selectedMission?.pk, end, PersistentDataManager.gameMode);
    }
}
