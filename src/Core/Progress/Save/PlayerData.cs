namespace Kestrova;

/// <summary>
/// A player's progress, as it is saved: the fields, in this order, are the elements of the save's text. Zeros and empty lists are written, null
/// isn't. What a text lacks keeps the value given here. A new field, here or in a record of the save, must not change the fingerprint of earlier
/// saves, or the game asks the player needlessly which progress to keep. So it is null at first, or has its first value in a [DefaultValue]. If a
/// start, a login or the clock writes the field, leave it out of <see cref="ComputeFingerprint"/>. Some fields, such as
/// <see cref="hasPopupShown"/>, are only part of the format: nothing in the game uses them.
/// </summary>
public sealed partial class PlayerData : BasePlayerData
{
    public const string DefaultPlayerName = "Zuvez Pilot";

    const int BoosterCount = 40;
    const int LessonCount = 10;
    const int HintCount = 6;

    public string name = "";

    /// <summary>Whether the progress belongs to a Zuvez account.</summary>
    public bool DBFBConnected;

    public string? facebookId = "";
    public string? facebookName;
    public string gamecenterId = "";

    /// <summary>
    /// The server's version token of its copy of this save. After it, separated by blanks, the fingerprints of that copy and of the saves that
    /// were sent since.
    /// </summary>
    public string versionToken = "1";

    public int selectedSlot;
    public bool showMaxStats;

    /// <summary>Which boosters are chosen, by the numbers of GiftType.</summary>
    public bool[] equippedEnhancements = new bool[BoosterCount];

    public List<PlayerCurrencyData> currency = [];
    public PlayerRudidData? selectedRudid = new();
    public PlayerRudidData? EventSelectedRudid;
    public List<PlayerRudidData> unlockedDrones = [];
    public PlayerWeaponData? selectedWeapon = new();
    public List<PlayerWeaponData> unlockedWeapons = [];

    /// <summary>All boosters and other gifts that the player has, bought ones too.</summary>
    public List<PlayerGiftData> socialGiftsReceived = [];

    public List<PlayerStatData> statData = [];
    public List<LocalAchievementData> completedAchievements = [];

    /// <summary>How far the player is with each mission and event: locked, open or won. <see cref="missionData"/> has their results.</summary>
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
    public List<PlayerFriend> friends = [];
    public List<PlayerFriend> friendRequests = [];
    public int missionsSinceLastGoldPurchase;
    public int missionsSinceLastUpgradePurchase;
    public int missionsLostInARow;

    /// <summary>The hint on slots that take any weapon was seen.</summary>
    public bool firstAnySlot;

    /// <summary>Whether the popup that announces live events was shown.</summary>
    public bool IsLeEventUnlock;

    public bool IsDailyMissionUnlock;

    /// <summary>Whether the popup that explains the daily mission was shown.</summary>
    public bool IsExclainationDone;

    public bool[] FTUETutorialStateBool = new bool[LessonCount];
    public eFTUE_SAVE_STATE FtueSaveState = eFTUE_SAVE_STATE.First_ImminentThreat;
    public bool[] InGameFTUETutorialStateBool = new bool[HintCount];
    public eINGAME_FTUE_SAVE_STATE IngameFtueSaveState = eINGAME_FTUE_SAVE_STATE.First_Mission;
    public bool IsFtueProfileChnaged;
    public bool[] hasPopupShown = new bool[8];
    public int MissionsCompletedInARow;
    public string? maxMissionCompletedPK;

    /// <summary>On the server's clock, in seconds since 1970.</summary>
    public double lastSavedTime;

    public string? DailyRewardDataString;

    /// <summary>All the money ever spent, in dollars.</summary>
    public double UserInappValueInUSD;

    public string? CurrentSelectedMissionID;
    public string? DailyMissionDataString;
    public string HV_AM_userName = "";
    public int HV_AM_loginType = -1;
    public string HV_AM_name = "";
    public string userDisplayName = DefaultPlayerName;
    public string userCountry = "";
    public bool ISUserDisplayNameCreated;
    public List<string> EventDataLeagueFee = [];
    public string? SubscriptionData;
    public string? OfferPackData;
    public string maxoutOfferID = "";
    public List<PlayerModeData> PlayerModeWiseData = [];
    public bool IsZombieModeUnlock;
    public int SessionCount;
    public List<RudidReapirData> RepairRudidList = [];
    public int m_OneTimeOfferDisplayCount;
    public double m_OneTimeOfferResetTimer = -1;
    public GameMode SelectedGameMode = GameMode.ChallengMode;
    public List<MissionNavigationStatus>? MissionNavigationList;

    /// <summary>The player has won the last mission there is, and waits for a version of the game with more.</summary>
    public bool ISNextToTierMissions;

    /// <summary>That last mission; empty while the player waits for none.</summary>
    public string LastMissionID = "";

    public string nextTierUnlockMissionKey = "";
    public eCampaignType nextUnlockTier;
    public bool ISPVP_UNLOCK_PN;
    public bool isPVP_Unlock_rewardGiven;
    public int PVP_FTUE_loading_screen_displayCount;
    public bool DisablePVPNewTag;
    public List<PlayerEnergyData> m_PlayerEnergyData = [];
    public float experiencePoints;

    /// <summary>The level of the last rank whose reward the player has received.</summary>
    public int paidRank;

    /// <summary>A mission that is over, but whose results are still to be paid.</summary>
    public string? UnpaidMission;

    /// <summary>How <see cref="UnpaidMission"/> ended.</summary>
    public MissionState UnpaidEnd;

    /// <summary>The mode in which <see cref="UnpaidMission"/> was flown.</summary>
    public GameMode UnpaidMode;

    /// <summary>Paid for a match that hasn't begun.</summary>
    public List<PlayerCurrencyData> MatchDeposit = [];

    /// <summary>The place that the player is sure of in a match that others still play; 0 when nothing is owed.</summary>
    public int UnpaidPlace;

    /// <summary>The challenges that the player has won in that match.</summary>
    public int UnpaidChallenges;

    /// <summary>The player's share of that match's pot.</summary>
    public int UnpaidShare;

    /// <summary>Null in saves from before there were lessons.</summary>
    public bool? HasSkippedLessons;

    /// <summary>Ids of what was claimed from the inbox. It was paid with this save, which the inbox of this machine may not know yet.</summary>
    public List<long> ClaimedInboxRewards = [];

    public List<EventPrize> EventPrizes = [];

    /// <summary>The keys of prizes that were paid long ago.</summary>
    public List<string>? OldPrizes;

    /// <summary>Codes whose bundles were given, though the service hasn't confirmed that it knows; with ";" between them.</summary>
    public string UnconfirmedCode = "";

    /// <summary>Codes that have brought the player something. The service counts them by machine, and the player may have several machines.</summary>
    public List<string> UsedCodes = [];

    public PaidEntry? PaidEntry;

    /// <summary>Whether the reward for the first connection to a Zuvez account is paid.</summary>
    public bool IsAccountRewardPaid;

    /// <summary>The player's picture for others.</summary>
    public string Emblem = "drone";

    public PlayerData() { }

    public PlayerData(string pk, string name, string facebookId, string gamecenterId)
    {
        this.pk = pk;
        this.name = name;
        this.facebookId = facebookId;
        this.gamecenterId = gamecenterId;
    }
}
