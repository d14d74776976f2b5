using Brevix;

namespace Kestrova.Benchmarks.Battle;

/// Lets a mission be flown with what players have when they come to it, and a live event's by its rules and with what it asks for.
public static class EventFlight
{
    const string Prefix = "Event_";

    /// What a good player has when live events open, and how far he has upgraded it: see --bench campaign.
    static readonly string[] gear = ["Cannon_K4C3", "Rocket_K4R1", "Missile_K4M1", "Bomb_K4B1"];
    const string Drone = "DZ2";
    const int Level = 5;

    /// For the mission that is about to begin.
    public static void Enter(string mission)
    {
        if (!mission.StartsWith(Prefix) || WireJson.Read(Resources.Text($"services/events/{mission[Prefix.Length..]}")) is not { } data)
        {
            Career.Equip(mission);
            return;
        }
        PersistentDataManager.SkipLessons();
        data["league_id"] = mission;
        data["start_time_timestamp"] = 0L;
        var entered = new EventData(HV_League.Create(BXLeague.Read(data) with { start_time = DateTime.UnixEpoch })!);
        PersistentDataManager.UnlockRudid(Drone, false, false);
        PersistentDataManager.UpgradeRudidStatsToLevel(StaticDataFinder.GetRudid(Drone)!, Level);
        Select(Drone);
        foreach (var weapon in gear.Select(name => StaticDataFinder.GetWeapon(name)!).Concat(entered.eligibilityData.Weapons))
        {
            PersistentDataManager.UnlockWeapon(weapon.pk, false, false);
            PersistentDataManager.UpgradeWeaponStatsToLevel(weapon, Level);
        }
        Career.Arm();
        if (entered.eligibilityData.Drone is { } drone && PersistentDataManager.UnlockRudid(drone.pk, false, false))
            PersistentDataManager.SetDefaultLoadout(drone);
        HV_AsyncController.EventManager.currentEvent = entered;
        EventMission.Enter(entered);
    }

    /// In an event the selected one is a copy of it.
    static void Select(string drone)
    {
        var mode = PersistentDataManager.gameMode;
        PersistentDataManager.gameMode = GameMode.ChallengMode;
        PersistentDataManager.SetCurrentRudid(drone);
        PersistentDataManager.gameMode = mode;
    }
}
