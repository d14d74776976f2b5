namespace Kestrova;

/// <summary>
/// Saves what a mission's results need: the player's experience before it, that it is still to be paid, and in a live event what it has
/// brought.
/// </summary>
public sealed class XPManagerScript : Component
{
    const string BoosterName = nameof(GiftType.XPBooster);
    const string Bonus = "XPBonusMultiplier";

    protected override void OnCreated() => Listen(MessageManagerScript.MissionEndEventList, OnMissionEnd);

    protected override void OnStarted()
    {
        if (PersistentDataManager.playerData != null)
            PersistentDataManager.SetExperiencePointsBeforeMission();
    }

    static void OnMissionEnd(MissionState end)
    {
        if (MissionManagerScript.CurrentEvent is { } liveEvent)
        {
            EventManager.SavePoints(liveEvent, Prefs.GetInt("MissionScore"));
            EntryDeposit.Spend(liveEvent);
        }

        if (end is not (MissionState.Invalid or MissionState.InProgress) && PersistentDataManager.playerData is { } player
            && !PersistentDataManager.IsMatch)
        {
            player.UnpaidMission = player.selectedMission?.pk;
            player.UnpaidEnd = end;
            player.UnpaidMode = PersistentDataManager.gameMode;
        }
    }

    /// <summary>
    /// How many times the experience of the last mission is paid. This uses the booster up, so call it only where there is experience: not
    /// after a defeat, for the mission of the day, in an event or a match.
    /// </summary>
    public static int UseXPBooster()
    {
        var hasBooster = Prefs.GetInt(Bonus) <= 1 && PersistentDataManager.IsBoosterEquiped(GiftType.XPBooster);   // switches a used-up one off
        var isBoosterUsed = hasBooster && PersistentDataManager.UseGift(BoosterName, saveImmediate: false);
        if (isBoosterUsed && StaticDataFinder.GetGift(BoosterName) is { } gift)
            Prefs.Set(Bonus, (int)gift.amount + 1);

        return Math.Max(1, Prefs.GetInt(Bonus));
    }
}
