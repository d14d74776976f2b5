namespace Kestrova;

/// A player's progress, as it is saved: the fields, in this order, are the elements of the save's text. What holds
/// nothing isn't written, and what a text lacks keeps the value given here. If a start, a login or the clock writes a new field, leave
/// it out of `Fingerprint`: the game would otherwise ask the player which progress to keep.
public sealed partial class PlayerData : BasePlayerData
{
    public const string NewPlayer = "Zuvez Pilot";

    const int Boosters = 40, Lessons = 10, Hints = 6;

    public string name = "";
    public bool DBFBConnected;
    public string? facebookId = "", facebookName;
    public string gamecenterId = "";

    /// The server's mark of its copy of this save, and behind it fingerprints: of that copy, and of what was sent since.
    public string versionToken = "1";

    public int selectedSlot;
    public bool showMaxStats;

    /// Which boosters are chosen, by the numbers of GiftType.
    public bool[] equippedEnhancements = new bool[Boosters];

    public List<PlayerCurrencyData> currency = [];
    public PlayerRudidData? selectedRudid = new(), EventSelectedRudid;
    public List<PlayerRudidData> unlockedDrones = [];
    public PlayerWeaponData? selectedWeapon = new();
    public List<PlayerWeaponData> unlockedWeapons = [];
    public List<PlayerGiftData> socialGiftsReceived = [];
    public List<PlayerStatData> statData = [];
    public List<LocalAchievementData> completedAchievements = [];

    /// Where missions and events stand, by their keys.
    public List<StoryEventData> storyEvents = [];

    public List<string> ownedBundleIds = [];
    public float experiencePointsBeforeMission;
    public PlayerCurrencyData Trophies = new("Trophies", 100);
    public PVPStats pvpStats = new();
    public List<string> pvpBots = [];
    public List<Score> localPlayerScores = [];
    public List<PlayerMissionData> missionData = [];
    public PlayerMissionData? selectedMission;
    public DateTime lastTauntTime;
    public List<PlayerFriend> friends = [], friendRequests = [];
    public int missionsSinceLastGoldPurchase, missionsSinceLastUpgradePurchase, missionsLostInARow;

    /// The hint on slots that take any weapon was seen.
    public bool firstAnySlot;

    public bool IsLeEventUnlock, IsDailyMissionUnlock, IsExclainationDone;
    public bool[] FTUETutorialStateBool = new bool[Lessons];
    public eFTUE_SAVE_STATE FtueSaveState = eFTUE_SAVE_STATE.First_ImminentThreat;
    public bool[] InGameFTUETutorialStateBool = new bool[Hints];
    public eINGAME_FTUE_SAVE_STATE IngameFtueSaveState = eINGAME_FTUE_SAVE_STATE.First_Mission;
    public bool IsFtueProfileChnaged;
    public bool[] hasPopupShown = new bool[8];
    public int MissionsCompletedInARow;
    public string? maxMissionCompletedPK;

    /// On the server's clock, in seconds since 1970.
    public double lastSavedTime;

    public string? DailyRewardDataString;

    /// All the money ever spent, in dollars.
    public double UserInappValueInUSD;

    public string? CurrentSelectedMissionID, DailyMissionDataString;
    public string HV_AM_userName = "";
    public int HV_AM_loginType = -1;
    public string HV_AM_name = "", userDisplayName = NewPlayer, userCountry = "";
    public bool ISUserDisplayNameCreated;
    public List<string> EventDataLeagueFee = [];
    public string? SubscriptionData, OfferPackData;
    public string maxoutOfferID = "";
    public List<PlayerModeData> PlayerModeWiseData = [];
    public bool IsZombieModeUnlock;
    public int SessionCount;
    public List<RudidReapirData> RepairRudidList = [];
    public int m_OneTimeOfferDisplayCount;
    public double m_OneTimeOfferResetTimer = -1;
    public GameMode SelectedGameMode = GameMode.ChallengMode;
    public List<MissionNavigationStatus>? MissionNavigationList;
    public bool ISNextToTierMissions;
    public string LastMissionID = "", nextTierUnlockMissionKey = "";
    public eCampaignType nextUnlockTier;
    public bool ISPVP_UNLOCK_PN, isPVP_Unlock_rewardGiven;
    public int PVP_FTUE_loading_screen_displayCount;
    public bool DisablePVPNewTag;
    public List<PlayerEnergyData> m_PlayerEnergyData = [];
    public float experiencePoints;

    /// The level of the last rank whose reward was paid.
    public int paidRank;

    /// A mission that is over, but whose results are still to be paid; how it ended, and in which mode it was flown.
    public string? UnpaidMission;
    public MissionState UnpaidEnd;
    public GameMode UnpaidMode;

    /// Paid for a match that hasn't begun.
    public List<PlayerCurrencyData> MatchDeposit = [];

    /// For a match in which others still fly: the place that the player can't lose any more (0 when nothing is owed), the challenges that
    /// they have won, and their share of the pot.
    public int UnpaidPlace, UnpaidChallenges, UnpaidShare;

    /// Null in saves from before there were lessons.
    public bool? HasSkippedLessons;

    /// Ids of what was claimed from the inbox. It was paid with this save, which the inbox of this machine may not know yet.
    public List<long> ClaimedInboxRewards = [];

    public List<EventPrize> EventPrizes = [];

    /// The keys of prizes that were paid long ago.
    public List<string>? OldPrizes;

    /// Codes whose bundles were given, though the service hasn't confirmed that it knows; with ";" between them.
    public string UnconfirmedCode = "";

    /// Codes that have brought the player something. The service counts them by machine, and the player may have several machines.
    public List<string> UsedCodes = [];

    public PaidEntry? PaidEntry;

    /// Whether the reward for the first connection to a Zuvez account is paid.
    public bool IsAccountRewardPaid;

    /// The player's picture for others.
    public string Emblem = "drone";

    public PlayerData() { }

    public PlayerData(string pk, string name, string facebookId, string gamecenterId) =>
        (this.pk, this.name, this.facebookId, this.gamecenterId) = (pk, name, facebookId, gamecenterId);
}
