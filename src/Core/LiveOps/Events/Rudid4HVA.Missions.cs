namespace Kestrova;

/// <summary>Events for the choice, the start and the end of missions.</summary>
public static partial class Rudid4HVA
{
    // The running mission. Times are in seconds.
    public static ref HVENUM MissionResult => ref state.Value.MissionResult;
    public static ref float MissionTime => ref state.Value.MissionTime;
    public static ref float MissionTime_Limit => ref state.Value.MissionTimeLimit;

    /// <summary>How often a cannon got too hot in the running mission.</summary>
    public static ref int NoCannonOverHeat => ref state.Value.OverheatCount;

    // The missions of the selected mode.
    public static ref int NoOfMissionAvailable => ref state.Value.MissionCount;
    public static ref int NoOfMissionComplete => ref state.Value.WonMissionCount;

    /// <summary>How many requirements the selected mission has for the loadout.</summary>
    public static ref int NoReqForMission => ref state.Value.RequirementCount;

    /// <summary>How many of the selected mission's requirements the loadout meets.</summary>
    public static ref int NoReqMeetForMission => ref state.Value.MetRequirementCount;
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
        var hvaEvent = Param_21_25(name);   // the event holds the player's id and progress
        hvaEvent.Put(2, "drone", Drone?.HVAID, Drone?.pk).Put(3, "rated", Drone?.CurrentRating);
        foreach (var (i, weapon) in GetWeaponsByType())
            hvaEvent.Put(4 + 2 * i, "", weapon.HVAID, weapon.pk).Put(5 + 2 * i, "rated", weapon.CurrentRating);

        hvaEvent.Send();
    }

    public static void MissionSelectStartEnd(string name, HVAMissionSelect step)
    {
        var hvaEvent = Param_21_25(name).PutMission(step);
        if (step == HVAMissionSelect.END)
            hvaEvent.PutResult().Put(20, "overheated", NoCannonOverHeat);
        else if (step != HVAMissionSelect.NONE)
            hvaEvent.Put(8, "needs", $"{NoReqMeetForMission}|{NoReqForMission}|{HVAEvent.Code(AllReqMeetForMission)}",
                $"{NoReqMeetForMission} of {NoReqForMission}");

        if (Drone is { } drone)
            hvaEvent.Put(9, "drone", DescribeRating(drone), drone.pk);

        foreach (var (i, weapon) in GetWeaponsByType())
            hvaEvent.Put(10 + i, "", DescribeRating(weapon), weapon.pk);

        if (step == HVAMissionSelect.END)
            hvaEvent.PutEnergy(15);
        else if (Energy?.m_energyInfo is { } energy)
        {
            var energyLevel = energy.m_CurrentEnergylevel;
            var cost = PlayerEnergyController.Instance.RrequiredEnergy();
            hvaEvent.Put(15, "energy", $"{energyLevel}|{cost}|{HVAEvent.Code(energyLevel >= cost)}", $"{energyLevel}, takes {cost}");
        }

        hvaEvent.Send();
    }

    public static void MissionReward(string name, RewardItem? item, HVAMissionSelect step, bool levelUp)
    {
        var hvaEvent = Param_21_25(name).PutMission(step).PutResult();
        if (!RewardHVA(hvaEvent, item, isOfMission: true))
            return;

        var isMoney = hvaEvent.Name.Contains("_Reward_Currency");   // RewardHVA has added the kind of reward to the name
        if (!isMoney)
            hvaEvent.Put(9, "new level", levelUp).Put(10, "level", PersistentDataManager.GetPlayerLevel());

        hvaEvent.Send();
    }

    static HVAEvent PutResult(this HVAEvent hvaEvent) => hvaEvent.Put(16, "", (int)MissionResult, $"{MissionResult}")
        .Put(17, "seconds", MissionTime, $"{MissionTime:0}").Put(18, "of", MissionTime_Limit, logText: MissionTime_Limit < 0 ? "" : null);

    /// <summary>Adds the mission, and how many missions of its series are complete.</summary>
    static HVAEvent PutMission(this HVAEvent hvaEvent, HVAMissionSelect step)
    {
        if (PersistentDataManager.GetModeData is { } mode)
        {
            hvaEvent.Put(2, "tier", (int)mode.CurrentTier);
            hvaEvent[3] = HVAEvent.Code(mode.CurrentTier < mode.MaxTier);
        }

        if (PersistentDataManager.GetCurrentMissionStaticData() is { } mission)
        {
            var isNew = PersistentDataManager.CheckMissionEventJustUnlocked(mission.pk);
            var isWon = PersistentDataManager.CheckMissionEventCompleted(mission);
            hvaEvent.Put(4, "mission", mission.HVAID, mission.pk);
            if (step == HVAMissionSelect.END)
                hvaEvent.Put(5, "won", MissionResult == HVENUM.MissionWin);
            else if (step == HVAMissionSelect.START)
                hvaEvent.Put(5, "won before", isWon);
            else if (step == HVAMissionSelect.SELECT)
            {
                var wonText = isWon ? "won before" : "";
                hvaEvent.Put(5, "", $"{HVAEvent.Code(isNew)}|{HVAEvent.Code(isWon)}", isNew ? "just unlocked" : wonText);
            }

            hvaEvent[6] = mission.objective?.HVAID ?? $"{(int)HVENUM.NOOBJ_Define}";
        }

        return hvaEvent.Put(7, "series", $"{NoOfMissionComplete}|{NoOfMissionAvailable}", $"{NoOfMissionComplete} of {NoOfMissionAvailable}");
    }

    static string DescribeRating(GearStaticData gear) => $"{gear.HVAID}|{gear.CurrentRating}|{HVAEvent.Code(gear.IsMaxOut)}";

    /// <summary>The drone's weapons, by the place of their type in <see cref="weaponTypes"/>. Of several weapons of one type, the last counts.</summary>
    static Dictionary<int, WeaponStaticData> GetWeaponsByType()
    {
        var loadout = new Dictionary<int, WeaponStaticData>();
        foreach (var type in Drone?.GetLoadout() ?? [])
            if (StaticDataFinder.GetWeapon($"{type}") is { } weapon && weaponTypes.Contains(weapon.type))
                loadout[Array.IndexOf(weaponTypes, weapon.type)] = weapon;

        return loadout;
    }
}
