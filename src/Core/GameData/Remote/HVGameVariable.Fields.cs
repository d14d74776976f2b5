namespace Kestrova;

public sealed partial class HVGameVariable
{
    /// <summary>Cash of a new player, when the configuration doesn't say.</summary>
    public const int DefaultStandardCurrency = 500;

    /// <summary>Gold of a new player, when the configuration doesn't say.</summary>
    public const int DefaultPremiumCurrency = 20;

    const int DefaultCashForGold = 200;

    /// <summary>Cash for one gold by the player's level, when the configuration doesn't say.</summary>
    const string DefaultCashForGoldByLevel = "200:200:250:300:350:400:450:500:550:600:650:700:750:800:850:900:950:1000:1050:1100:1150";

    /// <summary>The default for <see cref="tierPremiums"/>. "3~20:10": gear of tier 3 costs 20 percent more in tier 1, and 10 percent more in tier 2.</summary>
    const string DefaultTierPremiums = "2~10;3~20:10;4~30:20:10;5~40:30:20:10;6~50:40:30:20:10;7~60:50:40:30:20:10;8~70:60:50:40:30:20:10";

    // Dollars that a player of each kind has spent, when the configuration doesn't say.
    const string DefaultMinnows = "0.1:10";
    const string DefaultDolphins = "10.1:30";
    const string DefaultWhales = "30.1:999";

    /// <summary>Cash of a new player.</summary>
    public int StandardCurrency = DefaultStandardCurrency;

    /// <summary>Gold of a new player.</summary>
    public int PremiumCurrency = DefaultPremiumCurrency;

    /// <summary>Players who have spent this many dollars see no interstitial ads.</summary>
    public float IAPLowerLimit = 0.99f;

    /// <summary>Players who have spent this many dollars see no rewarded ads.</summary>
    public float IAPUpperLimit = 4.99f;

    /// <summary>The least and the most dollars that a small spender has spent.</summary>
    public double[] MinnowsRange = ParseRange(DefaultMinnows, DefaultMinnows);

    /// <summary>The least and the most dollars that a medium spender has spent.</summary>
    public double[] DolphineRange = ParseRange(DefaultDolphins, DefaultDolphins);

    /// <summary>The least and the most dollars that a big spender has spent.</summary>
    public double[] WhalesRange = ParseRange(DefaultWhales, DefaultWhales);

    /// <summary>The part of a story mission's cash that a repeated victory pays: from 0 to 1, despite the name.</summary>
    public float StoryModeStandardRewardPercent = 0.1f;

    /// <summary>The part of a challenge's cash that a repeated victory pays: from 0 to 1, despite the name.</summary>
    public float ChallengeModeStandardRewardPercent = 0.1f;

    /// <summary>The gift for watching a video ad from the menus' header: a currency and an amount. Null when there is none.</summary>
    public string[]? Hud_Rewared;

    /// <summary>What the shop gives for watching video ads: amounts by names such as "gold".</summary>
    public readonly Dictionary<string, int> OfferDict = [];

    /// <summary>The gifts that the hangar offers for watching a video ad.</summary>
    public HangerVideoRewardData HangerAddReward = new();

    /// <summary>The most gifts that the hangar offers in a period, if <see cref="HangerRewardInDay"/> is set.</summary>
    public int HangerRewardCount;

    /// <summary>Whether <see cref="HangerRewardCount"/> limits the gifts in the hangar.</summary>
    public bool HangerRewardInDay = true;

    /// <summary>How often in a mission the player can bring the drone back by watching a video ad.</summary>
    public int AdReviveCapping;

    /// <summary>Says where the hangar shows gains as numbers, and not as percentages. GearStats explains the values.</summary>
    public int DisplayStatNumbers;

    /// <summary>Battle tokens for one gold.</summary>
    public int Gold_to_BT;

    /// <summary>Cash for one gold, by the player's level.</summary>
    public int[] LevelWiseGoldToCashMapping = [];

    /// <summary>What a full upgrade is paid with: BattleTokens, or gold for any other value.</summary>
    public CurrencyType FullUpgrade_CurrencyType;

    /// <summary>The surcharge for buying gear before it unlocks: percent for each level that the player lacks.</summary>
    public float PlayerLevelWiseImportPremium;

    public bool EnableRudidRepairFeature = true;

    /// <summary>Seconds that it takes to repair one point of health.</summary>
    public int RudidRepair_TimeMultiplier = 5;

    /// <summary>Seconds of repair that one gold pays: the higher, the cheaper.</summary>
    public int RudidRepair_GoldMultiplier = 10;

    /// <summary>Up to this percent of health, the game offers a repair.</summary>
    public int RudidRepair_HealthPercentThresholdToShowPopup = 90;

    public CurrencyType RudidRepair_CurrencyType = CurrencyType.Premium;

    /// <summary>Percent off when the player pays for a repair.</summary>
    public int RudidRepair_PremiumDiscount = 20;

    /// <summary>Percent of health that a video ad repairs, for all players.</summary>
    public int RudidRepair_PremiumVideoAdHealthPercentage = 35;

    /// <summary>Percent of damage that allies are spared when the player hits them.</summary>
    public float DamageReductionPercentage = 75;

    public bool isDailyMissionEnable = true;

    /// <summary>Whether the mission of the day may be one that the player hasn't won yet.</summary>
    public bool isAllowNoncompleteMission;

    public int NoOfAttemptsForDailyMission;
    public int DailyMissionUnlockLevel;

    /// <summary>In seconds.</summary>
    public double DurationForDailyMission;

    /// <summary>The player's level from which live events are open.</summary>
    public int LE_Unlock_LevelNumber = 20;

    /// <summary>The player's level from which matches are open.</summary>
    public int PVP_Unlock_LevelNumber;

    /// <summary>Tickets for a match against anybody; -1 leaves that to the matches' own data.</summary>
    public int PVP_MatchCost_Online;

    /// <summary>Tickets for a match against friends; -1 leaves that to the matches' own data.</summary>
    public int PVP_MatchCost_Friends;

    public string GameVersion = "0.0.0";
    public string GameURL = "";
    public string FbLikeURL = "";

    /// <summary>"true" switches live offers on.</summary>
    public string EnableGameOfWhales = "";

    public bool ShowFBLikePage;
    public bool IsDisableLocalPush;
    public bool ISDebugLog;

    /// <summary>New players start in the menu, without the tutorial.</summary>
    public bool IsFTUESKIP;

    // Read from the configuration, but nothing uses them.

    /// <summary>Factors on rewards, by the player's rank.</summary>
    public int[] PlayerRankMultiplier = [];

    /// <summary>How many percent of the reward for kills are paid, by earlier victories in the mission.</summary>
    public int[] KillRewardSourcePercentage = [];

    public int BT_to_Gold;

    /// <summary>Nothing uses this percentage: a video ad repairs <see cref="RudidRepair_PremiumVideoAdHealthPercentage"/>.</summary>
    public int RudidRepair_VideoAdHealthPercentage = 25;

    public int AdOfferwallReward;

    /// <summary>Nothing uses this limit.</summary>
    public int ResultCountLimit;

    public int MaxoutOfferWarningTimeInseconds;
    public int ZombieMode_Unlock_LevelNumber;
    public int PVP_Unlock_Reward;
    public string GameIconURL = "";
    public bool IsShowRewardButton;
    public bool ISDisabledClaimRewardForDaily = true;
    public bool ISDisabledDailyRewardScroll;
    public bool EnableFullUpgradeForRudidAndWeapon;
    public bool IsPreRegistration;
    public bool IsFbEventFire;
    public bool IsNotchResolution;
}
