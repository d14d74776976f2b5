namespace Kestrova;

/// <summary>The catalogue: everything that designers set down about the game, in tables of records.</summary>
public static partial class StaticDataManager
{
    /// <summary>The folder of the catalogue's data files. Some other data files lie outside it.</summary>
    public const string DEFAULT_FILE_RESOURCE = "GameData/";

    sealed class Store
    {
        public readonly Dictionary<string, OrderedDictionary<object, IStaticGameData>> Tables = [];
        public List<PmtParamConfig> ParamConfig = [];
        public StaticDataMap Map = new RudidStaticDataMap();
        public ReflectionFactory Factory = new RudidReflectionFactory();
    }

    static readonly PerGame<Store> store = new();

    /// <summary>What the shop may change about drones, weapons and bundles.</summary>
    public static IReadOnlyList<PmtParamConfig> ParamConfig => store.Value.ParamConfig;

    /// <summary>Null when the table, the key or the record is missing.</summary>
    public static IStaticGameData? GetItem(string modelType, object? id) =>
        id is not (null or "null") && store.Value.Tables.TryGetValue(modelType, out var table)
            ? table.GetValueOrDefault(id)
            : null;

    /// <summary>All records of a table in its order; null when there is no such table.</summary>
    public static List<IStaticGameData>? GetItemsForModel(string? modelType)
    {
        if (modelType is null || !store.Value.Tables.TryGetValue(modelType, out var table))
            return null;

        var all = new List<IStaticGameData>(table.Count);
        foreach (var record in table.Values)
            AddItemToList(all, record);

        return all;
    }

    /// <summary>Inserts a record in order, behind those with a lower sort value or the same.</summary>
    public static int AddItemToList<T>(List<T> aList, IStaticGameData item)
    {
        var index = item is ISortable sortable
            ? aList.FindLastIndex(other => other is ISortable earlier && earlier.GetSortValue() <= sortable.GetSortValue()) + 1
            : aList.Count;
        aList.Insert(index, (T)item);
        return index;
    }

    public static PmtParamConfig? GetParamConfig(string ID) => store.Value.ParamConfig.Find(row => row.pk == ID);

    /// <summary>The shop's terms for all timed offers, not only for one starter pack.</summary>
    public static List<PmtParamConfig> staterOfferPack() => store.Value.ParamConfig.FindAll(row => row.Type == "OFFER");

    /// <summary>Adds a match's challenge to the challenges of a mission. If the id is known already, nothing changes.</summary>
    public static void PvpMissionChallengeStaticData(string ID, PVP_ChallengesData data, string missionPk)
    {
        const string table = RudidStaticDataMap.MISSIONCHALLENGEKEY;
        if (GetItem(table, ID) is null && CreateRecord(table) is MissionChallengeStaticData record)
        {
            record.SetUpPvpData(ID, data, missionPk);
            AddRecord(table, record);
        }
    }
}
