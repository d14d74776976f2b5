using Brevix;

namespace Kestrova.Benchmarks.Battle;

/// Lets a live event's mission be flown as its pilots fly it: with its rules, and with what it asks for.
public static class EventFlight
{
    const string Prefix = "Event_";

    /// His other weapons have it by then.
    const int Level = 2;

    /// For the mission that is about to begin; nothing happens for one of the campaign.
    public static void Enter(string mission)
    {
        if (!mission.StartsWith(Prefix) || WireJson.Read(Resources.Text($"services/events/{mission[Prefix.Length..]}")) is not { } data)
            return;
        data["league_id"] = mission;
        data["start_time_timestamp"] = 0L;
        var entered = new EventData(HV_League.Create(BXLeague.Read(data) with { start_time = DateTime.UnixEpoch })!);
        foreach (var weapon in entered.eligibilityData.Weapons)
            if (PersistentDataManager.UnlockWeapon(weapon.pk, false, false))
                PersistentDataManager.UpgradeWeaponStatsToLevel(weapon, Level);
        if (entered.eligibilityData.Drone is { } drone && PersistentDataManager.UnlockRudid(drone.pk, false, false))
            PersistentDataManager.SetDefaultLoadout(drone);
        HV_AsyncController.EventManager.currentEvent = entered;
        EventMission.Enter(entered);
    }
}
