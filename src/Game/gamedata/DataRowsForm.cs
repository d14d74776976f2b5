using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrova;

/// The rows of data files, made known when the game is built: finding their fields at the start would take longer than
/// reading all files.
[JsonSourceGenerationOptions(IncludeFields = true, PropertyNameCaseInsensitive = true, AllowTrailingCommas = true,
    NumberHandling = JsonNumberHandling.AllowReadingFromString, ReadCommentHandling = JsonCommentHandling.Skip,
    GenerationMode = JsonSourceGenerationMode.Metadata)]
[JsonSerializable(typeof(PmtParamConfig))]
[JsonSerializable(typeof(IapJsonData))]
[JsonSerializable(typeof(CurrencyCostJsonData))]
[JsonSerializable(typeof(GiftsData))]
[JsonSerializable(typeof(MissionData))]
[JsonSerializable(typeof(MissionChallengeData))]
[JsonSerializable(typeof(AchievementData))]
[JsonSerializable(typeof(EventConditionJsonData))]
[JsonSerializable(typeof(StoreJsonData))]
[JsonSerializable(typeof(StoreItemJsonData))]
[JsonSerializable(typeof(RudidStaticJsonData))]
[JsonSerializable(typeof(RudidLoadoutJsonData))]
[JsonSerializable(typeof(RudidStatUpgradeJsonData))]
[JsonSerializable(typeof(RudidWeaponLevelUpgradePriceJsonData))]
[JsonSerializable(typeof(WeaponStaticJsonData))]
[JsonSerializable(typeof(WeaponStatUpgradeJsonData))]
[JsonSerializable(typeof(PvpChallengesJsonData))]
[JsonSerializable(typeof(MissionRewardData))]
[JsonSerializable(typeof(RankingJsonData))]
sealed partial class DataRowsForm : JsonSerializerContext;
