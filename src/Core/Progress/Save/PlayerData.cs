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

    /// <summary>The name of the account at its first login. Nothing reads it: <see cref="GetDisplayedUserName"/> returns the name that the game shows.</summary>
    public string name = "";

    /// <summary>Whether the progress belongs to a Zuvez account.</summary>
    public bool DBFBConnected;

    public string? facebookId = "";
    public string? facebookName;
    public string gamecenterId = "";

    /// <summary>
    /// Several values with blanks between them: the server's version token of its copy of this save, then the fingerprints of that copy and of
    /// the saves that were sent since.
    /// </summary>
    public string versionToken = "1";

    /// <summary>The weapon slot that is chosen in the hangar, from 0.</summary>
    public int selectedSlot;

    public bool showMaxStats;

    /// <summary>Which boosters are chosen, by the numbers of GiftType.</summary>
    public bool[] equippedEnhancements = new bool[BoosterCount];

    public List<PlayerCurrencyData> currency = [];

    /// <summary>Not the drone that the player flies: <see cref="PlayerModeData.selectedRudid"/> is. Nothing in the game sets this one.</summary>
    public PlayerRudidData? selectedRudid = new();

    public PlayerRudidData? EventSelectedRudid;
    public List<PlayerRudidData> unlockedDrones = [];
    public PlayerWeaponData? selectedWeapon = new();
    public List<PlayerWeaponData> unlockedWeapons = [];

    /// <summary>All boosters and other consumables that the player has: bought, won or sent by friends.</summary>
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

    /// <summary>Whether the popup that announces live events was shown. Doesn't unlock them, despite the name.</summary>
    public bool IsLeEventUnlock;

    public bool IsDailyMissionUnlock;

    /// <summary>Whether the popup that explains the daily mission was shown.</summary>
    public bool IsExclainationDone;

    public bool[] FTUETutorialStateBool = new bool[LessonCount];

    /// <summary>The chapter of the menu tutorial that the player has come to. It may be finished already.</summary>
    public eFTUE_SAVE_STATE FtueSaveState = eFTUE_SAVE_STATE.First_ImminentThreat;

    public bool[] InGameFTUETutorialStateBool = new bool[HintCount];
    public eINGAME_FTUE_SAVE_STATE IngameFtueSaveState = eINGAME_FTUE_SAVE_STATE.First_Mission;
    public bool IsFtueProfileChnaged;
    public bool[] hasPopupShown = new bool[8];

    /// <summary>All missions that were flown to their end, won or lost. Not a run of victories, despite the name.</summary>
    public int MissionsCompletedInARow;

    /// <summary>The key of the mission that was selected when the player last reached a new tier. Later victories in that tier don't change it.</summary>
    public string? maxMissionCompletedPK;

    /// <summary>On the server's clock, in seconds since 1970.</summary>
    public double lastSavedTime;

    public string? DailyRewardDataString;

    /// <summary>All the money ever spent, in dollars.</summary>
    public double UserInappValueInUSD;

    /// <summary>Nothing uses this. <see cref="PlayerModeData.CurrentSelectedMissionID"/> is the mission that the player has chosen.</summary>
    public string? CurrentSelectedMissionID;

    public string? DailyMissionDataString;

    /// <summary>The user name by which the online backend knows the player. Empty before the first login there.</summary>
    public string HV_AM_userName = "";

    public int HV_AM_loginType = -1;

    /// <summary>The player's displayed name at the last login to the online backend. Nothing reads it.</summary>
    public string HV_AM_name = "";

    public string userDisplayName = DefaultPlayerName;
    public string userCountry = "";

    /// <summary>The player has entered the name that online play asks for. A name from the profile screen doesn't set this.</summary>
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

    /// <summary>The moment at which the present period of one-time offers ends, in seconds since 1970 on the server's clock.</summary>
    public double m_OneTimeOfferResetTimer = -1;

    public GameMode SelectedGameMode = GameMode.ChallengMode;

    /// <summary>Missions that a victory has opened, and that the missions screen still has to show to the player.</summary>
    public List<MissionNavigationStatus>? MissionNavigationList;

    /// <summary>The player has won the last mission there is, and waits for a version of the game with more.</summary>
    public bool ISNextToTierMissions;

    /// <summary>
    /// The key of the campaign's last mission, when the player has won it and waits for more; else empty. Not the mission that was played last.
    /// </summary>
    public string LastMissionID = "";

    /// <summary>The key of an opened mission in another tier, to which the missions screen still has to lead the player; else empty.</summary>
    public string nextTierUnlockMissionKey = "";

    /// <summary>The tier of <see cref="nextTierUnlockMissionKey"/>.</summary>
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

    /// <summary>The rank whose prize the player is still owed, from a match that others still play: the worst rank possible. 0 when nothing is owed.</summary>
    public int UnpaidPlace;

    /// <summary>The number of challenges that the player has won in the match of <see cref="UnpaidPlace"/>.</summary>
    public int UnpaidChallenges;

    /// <summary>The money, not a fraction, that the player is owed from the pot of the match of <see cref="UnpaidPlace"/>.</summary>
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
