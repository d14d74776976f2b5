/*
 * Turns texts from experiments and the remote configuration into typed settings for the game. Init
 * reads them in five groups; each read goes through Text to ReadData, which picks the source, and
 * small helpers then parse the trimmed text or fall back to a default. AbTestingList has to be
 * filled before Init runs, since later changes to it show only after another Init. A second Init
 * works on the same object, so setters that ignore an empty or malformed text leave the earlier
 * values in place.
 */
namespace Kestrova;

/// <summary>What designers tune without a new build. An experiment's value comes first, then that of the remote configuration.</summary>
public sealed partial class HVGameVariable
{
    static readonly PerGame<HVGameVariable> variables = new();

    public static HVGameVariable Instance => variables.Value;

    /// <summary>The experiment's values in force, by the variable's name.</summary>
    public List<AbTestingJson> AbTestingList = [];

    /// <summary>
    /// An experiment's entry wins even when its value is empty, whereas an empty remote value gives
    /// way to the default. A caller can therefore get an empty text although it passed a default.
    /// </summary>
    string ReadData(string ID, string defaultValue, bool isAbTesting)
    {
        if (isAbTesting && AbTestingList.Find(entry => entry.pk == ID) is { } experiment)
            return experiment.HVGameVariable ?? "";   // the new value, not this class

        return PluginsManager.GetVariableValue(ID) is { Length: > 0 } value ? value : defaultValue;
    }

    /// <summary>Reads all variables again.</summary>
    public void Init(bool isAbTesting)
    {
        ReadPlayers();
        ReadPrices();
        ReadRewards();
        ReadModes();
        ReadSwitches();

        void ReadPlayers()
        {
            // With an empty default here, a missing text and an unreadable one both end at the
            // parser's fallback, DefaultStandardCurrency. Int would turn an unreadable text into
            // 0.
            StandardCurrency = Utility.ParseStrToInt(Text("STANDARD_CURRENCY", ""), DefaultStandardCurrency);
            PremiumCurrency = Utility.ParseStrToInt(Text("PREMIUM_CURRENCY", ""), DefaultPremiumCurrency);
            // "1-5" gives a lower limit of 1 and an upper limit of 5. Without exactly one hyphen
            // both limits take their defaults; with one, each falls back separately.
            var limits = Text("DOLPHIN_USER_RANGE", "").Split('-');

            // Players who have spent this many dollars see fewer ads
            IAPLowerLimit = limits.Length == 2 ? Utility.ParseStrToFloat(limits[0], 0.99f) : 0.99f;
            IAPUpperLimit = limits.Length == 2 ? Utility.ParseStrToFloat(limits[1], 4.99f) : 4.99f;

            // Players by the dollars they have spent: minnows least, whales most
            MinnowsRange = ParseRange(Text("MINNOWSRANGE", ""), DefaultMinnows);
            DolphineRange = ParseRange(Text("DOLPHINESRANGE", ""), DefaultDolphins);
            WhalesRange = ParseRange(Text("WHALESRANGE", ""), DefaultWhales);
        }

        void ReadPrices()
        {
            Gold_to_BT = Int("Gold_to_BT", 100);   // battle tokens for one gold
            BT_to_Gold = Int("BT_to_Gold", 100);
            LevelWiseGoldToCashMapping = Ints("CashEqeof1Gold", DefaultCashForGoldByLevel);
            FullUpgrade_CurrencyType =
                Utility.ParseEnum(CurrencyType.Premium, Text("RudidFullUpgrade_CurrencyType", ""));
            EnableFullUpgradeForRudidAndWeapon = Flag("EnableFullUpgradeForRudidAndWeapon", false);
            PlayerLevelWiseImportPremium = Int("PlayerLevelWiseImportPremium", 5);   // surcharge for buying gear early
            PopulateTierPrimiumData(Text("WeaponRudidTierWiseImportPremium", DefaultTierPremiums));
            SetRudidRepairData(Text("RudidRepairDataString", ""));
            MaxoutOfferWarningTimeInseconds = Int("MaxoutOfferWarningTimeInseconds", 300);
        }

        void ReadRewards()
        {
            StoryModeStandardRewardPercent = Float("StoryModeStandardRewardPercent", 0.1f);
            ChallengeModeStandardRewardPercent = Float("ChallengeModeStandardRewardPercent", 0.1f);
            PlayerRankMultiplier = Ints("PlayerRankMultiplier", "1:2:2:2:3:4:4:4:5:5:5:5:4:4:4:3:3:3:6:6:6");
            KillRewardSourcePercentage = Ints("KillRewardSourcePercentage", "100:90:80:70:60:50:40:30:20:10");
            IsShowRewardButton = Flag("ShowRewardButton", true);
            AdReviveCapping = Int("AD_REVIVE_CAPPING", 2);
            AdOfferwallReward = Int("AD_OFFERWALL_REWARD", 2);
            // Null unless the text has exactly two parts, so readers must check before they index
            // it.
            Hud_Rewared = Text("Free_reward_HUD", "Gold:1").Split(':') is { Length: 2 } reward ? reward : null;
            SetOffers(Text("FREE_OFFERWALL", "cash=100:tapjoy=0:gold=1"));
            HangerRewardCount = Int("HangerAddRewardCount", 2);   // the most gifts that the hangar offers in a period
            HangerRewardInDay = Flag("HangerAddRewardInDay", false);
            // Each Init makes a new object, so whoever kept the previous one goes on seeing the
            // old values.
            HangerAddReward = new();
            HangerAddReward.SetHvGameValue(Text("Bonus_gift", "1;5:200:10:400;Gold:Cash:Gold:Cash;2:5:8:10"));
            ISDisabledClaimRewardForDaily = Flag("DisabledClaimRewardForDaily", true);
            ISDisabledDailyRewardScroll = Flag("DisabledDailyRewardScroll", false);
        }

        void ReadModes()
        {
            isDailyMissionEnable = Flag("ENABLE_DAILY_MISSIONS", true);
            NoOfAttemptsForDailyMission = Int("DAILY_MISSIONS_NO_OF_ATTEMPTS", 10);
            // Converts minutes to seconds: the default of 1440 gives 86400, one day.
            DurationForDailyMission = 60.0 * Int("DAILY_MISSIONS_TIME_LIMIT_IN_MINUTES", 1440);
            DailyMissionUnlockLevel = Int("DAILY_MISSIONS_UNLOCK_LEVEL", 3);
            isAllowNoncompleteMission = Flag("ALLOW_NOT_COMPLETED_MISSIONS", false);
            ZombieMode_Unlock_LevelNumber = Int("ZombieMode_Unlock_LevelNumber", 2);
            // The default sets level 6 and reward 10. A text with any other count of numbers
            // leaves both fields as they are.
            SetPVP_UnockCriteria(Text("PVP_UNLOCK_CONDITION", "6:10"));
            // A missing or unreadable cost becomes -1, which keeps it apart from a cost of 0.
            PVP_MatchCost_Online = Utility.ParseStrToInt(Text("PVP_MATCH_COST_ONLINE", ""), -1);
            PVP_MatchCost_Friends = Utility.ParseStrToInt(Text("PVP_MATCH_COST_FRIENDS", ""), -1);
        }

        void ReadSwitches()
        {
            GameVersion = Text("GAME_VERSION", "0.0.0");
            // The present value serves as the default, so a missing entry keeps the address
            // already held.
            GameURL = Text("GameURL", GameURL);
            GameIconURL = Text("GameIconURL", GameIconURL);
            FbLikeURL = Text("FBLikeURL", "");
            ShowFBLikePage = Flag("SHOW_FACEBOOK_LIKE", false);
            IsPreRegistration = Flag("PreRegistration", false);
            IsFbEventFire = Flag("FireFbEvent", false);
            EnableGameOfWhales = Text("GAMEOFWHALES_ENABLE", "");
            EnableRudidRepairFeature = Flag("EnableRudidRepairFeature", true);
            ResultCountLimit = Int("RESULT_COUNT_LIMIT", 1);
            DisplayStatNumbers = Int("DisplayStatNumbers", 1);
            IsNotchResolution = Flag("IsNotchResolution", false);
            IsDisableLocalPush = Flag("DisabledLocalPush", false);
            IsFTUESKIP = Flag("FTUESKIP", false);
            ISDebugLog = Flag("ISDEBUG_ON", false) || HVPluginsLogs.DebugLogEnabled;
        }

        string Text(string key, string defaultValue) => ReadData(key, defaultValue, isAbTesting).Trim();
        // Missing and unreadable texts differ: with a default of 2, no text gives 2, "3" gives 3
        // and "abc" gives 0.
        int Int(string key, int defaultValue) => Text(key, "") is { Length: > 0 } text ? Utility.ParseStrToInt(text, 0) : defaultValue;
        float Float(string key, float defaultValue) =>
            Text(key, "") is { Length: > 0 } text ? Utility.ParseStrToFloat(text, 0) : defaultValue;
        bool Flag(string key, bool defaultValue) =>
            Text(key, "") is { Length: > 0 } text ? Utility.ParseStrToBool(text) : defaultValue;
        int[] Ints(string key, string defaultValue) => ParseNumbers(Text(key, defaultValue));
    }

    /// <summary>
    /// Takes two numbers as "low:high". Anything else makes the method call itself with the
    /// default, which must be a valid pair or the calls would never end.
    /// </summary>
    static double[] ParseRange(string text, string defaultValue) =>
        text.Split(':') is [var low, var high] && double.TryParse(low, out var from) && double.TryParse(high, out var to)
            ? [from, to]
            : ParseRange(defaultValue, defaultValue);

    /// <summary>
    /// An unreadable part becomes 0 instead of being dropped, so later numbers keep their index:
    /// "10:x:30" gives 10, 0, 30. Split returns at least one part, so the array is never empty.
    /// </summary>
    static int[] ParseNumbers(string text) => Array.ConvertAll(text.Split(':'), number => Utility.ParseStrToInt(number, 0));
}
