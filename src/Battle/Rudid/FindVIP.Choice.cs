namespace Kestrova;

/// <summary>Chooses which of the units that look like VIPs are VIPs. The others become ordinary cars and buildings.</summary>
public sealed partial class FindVIP
{
    public bool m_randomizeVIP;

    /// <summary>The units that have been chosen as VIPs.</summary>
    public List<SceneObject> m_allRandomVIPGO = [];

    public void RandomizeAllVIPS()
    {
        if (!m_randomizeVIP)
            return;

        m_desiredRandomVIPNo = Math.Min(VIPsToFindCount, m_allVIPGO.Count);   // there are no more to find
        m_allRandomVIPGO = GenerateRandomVIPGO(GenerateUniqueRandomNumbers(m_allVIPGO.Count, m_desiredRandomVIPNo), m_allVIPGO);
        foreach (var other in m_allVIPGO.Except(m_allRandomVIPGO))
            Demote(other);
    }

    public static List<int> GenerateUniqueRandomNumbers(int maxLimit, int desiredRandomNumbers)
    {
        var numbers = Enumerable.Range(0, maxLimit).ToArray();
        Game.Current.Random.Shuffle(numbers);
        return [.. numbers.Take(desiredRandomNumbers)];
    }

    public static List<SceneObject> GenerateRandomVIPGO(List<int> randomNoList, List<SceneObject> allVIPGOs) =>
        randomNoList.ConvertAll(number => allVIPGOs[number]);

    static void Demote(SceneObject unit)
    {
        if (unit.Tag is not ("Vehicle" or "Building"))
            return;

        var isCar = unit.Tag == "Vehicle";
        unit.Get<TypeInfoScript>()?.m_UnitType = isCar ? UnitType.Jeep : UnitType.Building;
        Component? part = isCar ? unit.Get<VIPVehicleScript>() : unit.Get<VIPBuildingScript>();
        part?.Destroy();
    }
}
