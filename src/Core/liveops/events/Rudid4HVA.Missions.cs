namespace Kestrova;

/// <summary>The way into a mission, and what became of it.</summary>
public static partial class Rudid4HVA
{
    // The running mission: seconds, and how often a cannon got too hot.
    public static ref HVENUM MissionResult => ref state.Value.MissionResult;
    public static ref float MissionTime => ref state.Value.MissionTime;
    public static ref float MissionTime_Limit => ref state.Value.MissionTimeLimit;
    public static ref int NoCannonOverHeat => ref state.Value.Overheats;

    // The series of missions in view.
    public static ref int NoOfMissionAvailable => ref state.Value.Missions;
    public static ref int NoOfMissionComplete => ref state.Value.MissionsWon;

    // What the mission in view asks of the loadout.
    public static ref int NoReqForMission => ref state.Value.Requirements;
    public static ref int NoReqMeetForMission => ref state.Value.RequirementsMet;
    public static ref bool AllReqMeetForMission => ref state.Value.AreRequirementsMet;

    static RudidStaticData? Drone => PersistentDataManager.GetSelectedRudid();

    public static void ResetMissionValue()
    {
        MissionResult = HVENUM.NONE;
        MissionTime = 0;
        MissionTime_Limit = -1;
        NoCannonOverHeat = 0;
    }

    /// <summary>The player is on the way to the map. Sends the drone and the weapons that they would fly.</summary>
    public static void MissionSelectLoad(string name)
    {
        var it = Param_21_25(name).Put(2, "drone", Drone?.HVAID, Drone?.pk).Put(3, "rated", Drone?.CurrentRating);
        foreach (var (i, weapon) in Loadout())
            it.Put(4 + 2 * i, "", weapon.HVAID, weapon.pk).Put(5 + 2 * i, "rated", weapon.CurrentRating);

        it.Send();
    }

    public static void MissionSelectStartEnd(string name, HVAMissionSelect step)
    {
        var it = Param_21_25(name).PutMission(step);
        if (step == HVAMissionSelect.END)
            it.PutResult().Put(20, "overheated", NoCannonOverHeat);
        else if (step != HVAMissionSelect.NONE)
            it.Put(8, "needs", $"{NoReqMeetForMission}|{NoReqForMission}|{HVAEvent.Code(AllReqMeetForMission)}",
                $"{NoReqMeetForMission} of {NoReqForMission}");

        if (Drone is { } drone)
            it.Put(9, "drone", Rated(drone), drone.pk);

        foreach (var (i, weapon) in Loadout())
            it.Put(10 + i, "", Rated(weapon), weapon.pk);

        if (step == HVAMissionSelect.END)
            it.PutEnergy(15);
        else if (Energy is { m_energyInfo.m_CurrentEnergylevel: var owned } && PlayerEnergyController.Instance.RrequiredEnergy() is var cost)
            it.Put(15, "energy", $"{owned}|{cost}|{HVAEvent.Code(owned >= cost)}", $"{owned}, takes {cost}");

        it.Send();
    }

    public static void MissionReward(string name, RewardItem? item, HVAMissionSelect step, bool levelUp)
    {
        var it = Param_21_25(name).PutMission(step).PutResult();
        if (!RewardHVA(it, item, isOfMission: true))
            return;

        if (!it.Name.Contains("_Reward_Currency"))
            it.Put(9, "new level", levelUp).Put(10, "level", PersistentDataManager.GetPlayerLevel());

        it.Send();
    }

    static HVAEvent PutResult(this HVAEvent it) => it.Put(16, "", (int)MissionResult, $"{MissionResult}")
        .Put(17, "seconds", MissionTime, $"{MissionTime:0}").Put(18, "of", MissionTime_Limit, MissionTime_Limit < 0 ? "" : null);

    /// <summary>Adds the mission, and how many missions of its series are complete.</summary>
    static HVAEvent PutMission(this HVAEvent it, HVAMissionSelect step)
    {
        if (PersistentDataManager.GetModeData is { } mode)
            it.Put(2, "tier", (int)mode.CurrentTier)[3] = HVAEvent.Code(mode.CurrentTier < mode.MaxTier);

        if (PersistentDataManager.GetCurrentMissionStaticData() is { } mission)
        {
            var isNew = PersistentDataManager.CheckMissionEventJustUnlocked(mission.pk);
            var isWon = PersistentDataManager.CheckMissionEventCompleted(mission);
            it.Put(4, "mission", mission.HVAID, mission.pk);
            if (step == HVAMissionSelect.END)
                it.Put(5, "won", MissionResult == HVENUM.MissionWin);
            else if (step == HVAMissionSelect.START)
                it.Put(5, "won before", isWon);
            else if (step == HVAMissionSelect.SELECT)
                it.Put(5, "", $"{HVAEvent.Code(isNew)}|{HVAEvent.Code(isWon)}", isNew ? "just unlocked" : isWon ? "won before" : "");

            it[6] = mission.objective?.HVAID ?? $"{(int)HVENUM.NOOBJ_Define}";
        }

        return it.Put(7, "series", $"{NoOfMissionComplete}|{NoOfMissionAvailable}", $"{NoOfMissionComplete} of {NoOfMissionAvailable}");
    }

    static string Rated(GearStaticData gear) => $"{gear.HVAID}|{gear.CurrentRating}|{HVAEvent.Code(gear.IsMaxOut)}";

    /// <summary>The drone's weapons, by the place of their type in `types`. Of several weapons of one type, the last counts.</summary>
    static Dictionary<int, WeaponStaticData> Loadout()
    {
        var loadout = new Dictionary<int, WeaponStaticData>();
        foreach (var type in Drone?.GetLoadout() ?? [])
            if (StaticDataFinder.GetWeapon($"{type}") is { } weapon && Array.IndexOf(types, weapon.type) is >= 0 and var i)
                loadout[i] = weapon;

        return loadout;
    }
}
