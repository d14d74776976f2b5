/*
 * Builds the catalogue's tables from generic documents, JSON data files and rows made by other
 * classes. Document entries pass through AddEntry and rows through TryAdd; both get an empty
 * record from CreateRecord, let it fill itself, and store it with AddRecord. TryRun confines a
 * failure to the entry or row that caused it. Records are connected to each other only once all
 * tables are filled. LoadLiteVersionFile has to run after InitFromGenericDTO, since it alters the
 * ParamConfig rows read there.
 */
namespace Kestrova;

public static partial class StaticDataManager
{
    /// <summary>Fills the catalogue anew. A record replaces an earlier one with its key.</summary>
    public static void InitFromGenericDTO(IEnumerable<GenericDTO> gamedata, StaticDataMap? map = null,
        ReflectionFactory? reflectionFactory = null)
    {
        var catalogue = store.Value;
        catalogue.Map = map ?? new RudidStaticDataMap();
        catalogue.Factory = reflectionFactory ?? new RudidReflectionFactory();
        catalogue.Tables.Clear();
        catalogue.ParamConfig = DataRows.Read<PmtParamConfig>("ParamConfig.json");   // first: records look their row up

        // Later documents win, so the shipped-then-downloaded order of RetrieveGameStaticData lets
        // downloaded entries replace shipped ones. The outer TryRun catches a document that can't
        // be walked, the inner one a single bad entry.
        foreach (var document in gamedata)
            TryRun("A document", () =>
            {
                foreach (var list in document.GetChildsAsDictionary().Values)
                    foreach (var entry in list.AsArray)
                        TryRun("An entry of a document", () => AddEntry(entry));
            });

        // Rows come after the documents, so a row replaces a document's record with the same table
        // and key.
        ReadDataFiles();
        AddRows(MissionRewardSOData.GetGameRewardList());
        AddRows(RankingSOData.GetPlayerRankData());

        // A second pass is needed because a record may refer to a table that is filled later than
        // its own. ConnectToRelation mustn't add records, as that would break the enumeration.
        foreach (var table in catalogue.Tables.Values)
            foreach (var record in table.Values)
                (record as IRelationConnected)?.ConnectToRelation();
    }

    static void ReadDataFiles()
    {
        AddFile<IapJsonData>(eFilename.Iap);
        AddFile<CurrencyCostJsonData>(eFilename.currency_costs);
        AddFile<GiftsData>(eFilename.gifts);
        AddFile<MissionData>(eFilename.mission);
        AddFile<MissionChallengeData>(eFilename.missionchallenge);
        AddFile<AchievementData>(eFilename.achievement);
        AddFile<EventConditionJsonData>(eFilename.eventcondition);
        AddFile<StoreJsonData>(eFilename.storeData);
        AddFile<StoreItemJsonData>(eFilename.contentbundleitem);
        AddFile<RudidStaticJsonData>(eFilename.rudid);
        AddFile<RudidLoadoutJsonData>(eFilename.droneloadoutupgrade);
        AddFile<RudidStatUpgradeJsonData>(eFilename.dronestatupgrade);
        AddFile<RudidWeaponLevelUpgradePriceJsonData>(eFilename.rudidLevelPrice);
        AddFile<WeaponStaticJsonData>(eFilename.weapons);
        AddFile<WeaponStatUpgradeJsonData>(eFilename.weaponstatupgrade);
        AddFile<RudidWeaponLevelUpgradePriceJsonData>(eFilename.WeaponLevelPrice);
        AddFile<PvpChallengesJsonData>(eFilename.PvpChallenges);
    }

    /// <summary>
    /// The enum member's name is the file name: eFilename.gifts reads "gifts.json".
    /// </summary>
    static void AddFile<T>(eFilename file) where T : RudidGameData => AddRows(DataRows.Read<T>($"{file}.json"));

    static void AddEntry(GenericDTO entry)
    {
        // Entries without a model, or of a table without a class, are skipped without a log
        // message.
        if (entry["model"].AsString is not { } table || CreateRecord(table) is not { } record)
            return;

        record.CreateData(entry);
        if (record.GetNameForReference() != "")   // a record without a key can't be found
            AddRecord(table, record);
    }

    static void AddRows(IEnumerable<RudidGameData> rows)
    {
        foreach (var row in rows)
        {
            // When a row fails and has a ShippedRow, that one is tried in its place, so a bad
            // replacement doesn't lose the item.
            var isAdded = TryAdd(row);
            if (!isAdded && row.ShippedRow is { } shipped)
                TryAdd(shipped);
        }
    }

    static bool TryAdd(RudidGameData row)
    {
        if (CreateRecord(row.ModelType) is not { } record)
            return false;

        // The record is stored only after SetUpJsonData succeeds, so a half-filled one never
        // replaces an earlier record with its key.
        return TryRun($"'{row.pk}' of {row.ModelType}", () =>
        {
            GetOrAddTable(row.ModelType);   // a table whose rows all fail is empty, not missing
            ((IStaticJsonGameData)record).SetUpJsonData(row);
            if (record.GetNameForReference() != "Bomb_Neutron")   // the game has no such weapon any more
                AddRecord(row.ModelType, record);
        });
    }

    /// <summary>Logs an error and returns false when the data makes no sense.</summary>
    static bool TryRun(string description, Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception error)
        {
            Game.Current.Log.Error($"{description} is left out: {error.Message}");
            return false;
        }
    }

    static IStaticGameData? CreateRecord(string table) =>
        store.Value.Map.getFromMap(table) is { } className ? store.Value.Factory.create(className) : null;

    /// <summary>
    /// Replacing a record keeps the old one's position in the table, which matters for lists
    /// without sort values.
    /// </summary>
    static void AddRecord(string table, IStaticGameData record) => GetOrAddTable(table)[record.GetKeyForReference()] = record;

    static OrderedDictionary<object, IStaticGameData> GetOrAddTable(string table)
    {
        if (!store.Value.Tables.TryGetValue(table, out var records))
        {
            records = [];
            store.Value.Tables[table] = records;
        }

        return records;
    }

    /// <summary>Reads the shop's parameters that change without a new version of the game. Rows for unknown items don't count.</summary>
    public static void LoadLiteVersionFile()
    {
        // The existing row object is changed in place, so records that hold it see the new terms.
        // All sale terms are copied, even those the lite row leaves out: without an OrderID the
        // item moves to 1000, and without prices they become -1.
        foreach (var row in DataRows.Read<PmtParamConfig>("ParamConfigLite.json"))
            GetParamConfig(row.pk)?.UpdateConfig(row);
    }
}
