namespace Kestrova;

/// <summary>Compares the drone in use and its weapons with what a mission asks for.</summary>
public sealed partial class RecommendationSystemController : LastingManager<RecommendationSystemController>
{
    const string FilePath = "GameData/MissionRequirementData.json";

    static StructRudidRequirement AnyDrone => new() { m_Type = MissionRequirementType.Zuvez, m_MinimumRating = 1 };

    MissionRequirementDataHolder? m_MissionRequirementData;

    /// <summary>The result for the mission that was checked last. The next check overwrites it.</summary>
    RecommendationData? m_currentMissionRecommendationData;

    protected override void OnCreated()
    {
        base.OnCreated();
        LoadData();
    }

    /// <summary>A downloaded table that can't be read gives way to the shipped one.</summary>
    public void LoadData() => m_MissionRequirementData = Read(Utility.GetFileData(FilePath)) ?? m_MissionRequirementData ?? Read(Utility.loadLocal(FilePath));

    static MissionRequirementDataHolder? Read(string? text) => HVJsonHelper.Deserialize<MissionRequirementDataHolder>(text);

    public StructMissionRequirement? GetMissionRequirement(Mission mission) =>
        m_MissionRequirementData?.m_MissionRequirementDataList?.Find(entry => entry?.mission == mission);

    /// <summary>Nothing in the game uses this. Whether the table of requirements makes those of the mission a must, not just advice.</summary>
    public bool isMustRequired(Mission mission) => GetMissionRequirement(mission)?.isMustRequired == true;

    /// <summary>Whether the mission that <see cref="areAllMissionRequirementsSatisfied"/> checked last has all its requirements met. Reports the result to analytics.</summary>
    public bool IsAllRequiremntsSatisfied()
    {
        var rows = m_currentMissionRecommendationData?.m_MissionRequirementList ?? [];
        var metCount = rows.Count(row => row.m_ActionRequired == RecommendationAction.NoAction);
        ReportRequirements(rows.Count, metCount);
        return metCount == rows.Count;
    }

    static void ReportRequirements(int count, int metCount)
    {
        Rudid4HVA.NoReqForMission = count;
        Rudid4HVA.NoReqMeetForMission = metCount;
        Rudid4HVA.AllReqMeetForMission = metCount == count;
    }

    /// <summary>Checks each requirement of a mission, and returns a row for each, met or not.</summary>
    public RecommendationData areAllMissionRequirementsSatisfied(MissionStaticData missionData)
    {
        var result = m_currentMissionRecommendationData ??= new();
        result.m_MissionRequirementList = [];
        result.m_MissionData = missionData;
        var missionRequirement = GetMissionRequirement(missionData.missionPkAsEnum);
        var tier = (int)missionData.eTierNumber;
        var drone = PersistentDataManager.GetCurrentRudid(PersistentDataManager.gameMode);
        var isDroneValid = PersistentDataManager.IsRudidValidForTier(drone, tier);
        result.isMustRequired = missionRequirement?.isMustRequired ?? !isDroneValid;

        if (missionRequirement?.m_RudidPkList is { Count: > 0 } droneRequirements)
            Add(droneRequirements, requirement => Check(requirement, drone, isDroneValid, tier));
        else if (!isDroneValid)
            Add([AnyDrone], requirement => AdviseOtherDrone(requirement, drone, tier));

        if (missionRequirement is null)
            return result;

        var carriedWeapons = FindCarriedWeapons(drone);
        Add(missionRequirement.m_WeponCatagoryList, requirement => Check(requirement, carriedWeapons, tier));
        Add(missionRequirement.m_WeponPKList, requirement => Check(requirement, carriedWeapons));
        return result;

        void Add<T>(List<T>? requirements, Func<T, StructMissionRequirementData?> check) where T : IMissionRequirement
        {
            foreach (var requirement in requirements ?? [])
                if (requirement != null && check(requirement) is { } row)
                {
                    row.m_requirement = requirement;
                    row.m_currentTierNumber = tier;
                    result.m_MissionRequirementList.Add(row);
                }
        }
    }

    /// <summary>The drone's weapons, in the order of its slots.</summary>
    public static List<WeaponStaticData> FindCarriedWeapons(RudidType drone) =>
    [
        .. Enumerable.Range(0, PersistentDataManager.rudidSoltCount)
            .Select(slot => StaticDataFinder.GetWeapon($"{PersistentDataManager.GetWeaponInSlot($"{drone}", slot)}"))
            .OfType<WeaponStaticData>().Distinct(),
    ];
}
