namespace Kestrova;

/// <summary>What screens and missions pass to one another, from scene to scene. None of it is saved.</summary>
public static partial class PersistentDataManager
{
    /// <summary>The number of weapon slots in a loadout, not of loadouts.</summary>
    public const int MaxRudidLoadoutCount = 5;

    public const int rudidSoltCount = MaxRudidLoadoutCount;
    public const int MaxDragSpeed = 400;
    public const float MaxDragRegistanceSpeed = 3;
    public const eCampaignType MAXTIER = eCampaignType.Tier_2;

    /// <summary>What the campaign's last mission unlocks: more missions follow with a later version of the game.</summary>
    public const string CommingSoon = "commingSoon";

    public const string preResistationProductID = "com.halverngames.kestrova3.preregistration";

    sealed class State
    {
        public PlayerData? Loaded;
        public int SaveBatchDepth;
        public bool IsSaveDue;
        public bool HasWriteFailed;
        public bool IsSavingStopped;
        public string PlayerId = "";
        public string FtueNextScene = "";
        public string CurrentBooster = "";
        public string LentGift = "";
        public List<PlayerStatData>? ProfileStats;
        public bool AmbientOcclusion;
        public bool Bloom;
        public bool ChromaticAberration;
        public bool AllowLockedMissionSelect;
        public bool IsNukeOn;
        public bool IsPreRegistrationReward;
        public bool IsLoginStartedFromPvp;
        public bool OpensDroneList;
        public bool HasWeaponOverheated;
        public bool HasCannon;
        public bool IsShowingAchievement;
        public bool IsAutoFlare;
        public bool IsSubscriptionDroneNew;
        public bool HasShownNews;
        public bool CanFire = true;
        public bool IsLaunchDone = true;
        public bool HasFocus = true;
        public int ReviveCount;
        public int DragSpeed;
        public int UpdateCycle;
        public int SlotToFill;
        public int LoadingPictureIndex = 7;
        public float DragResistance = 2.5f;
        public float PvpRadarShare;
        public Mission StoryMission;
        public SceneObject? Popup { get => field.NullIfDestroyed(); set; }
        public WeaponStaticData.WeaponType RecommendedWeaponType;
        public WeaponStaticData? RecommendedWeapon;
        public List<AnalystScript> AchievementsToDisplay = [];
        public GameMode PreviousMode = GameMode.StoryMode;
        public GameMode CampaignMode = GameMode.None;
        public Dictionary<GiftType, int> GiftsBeforeMission = [];
        public PromotionEvent? Promotion;
    }

    // What the drone's camera may add to its picture; set from the device's quality at the start.
    public static ref bool isAmbientOcclusuionON => ref state.Value.AmbientOcclusion;
    public static ref bool isBloomON => ref state.Value.Bloom;
    public static ref bool isCromaticAberrationON => ref state.Value.ChromaticAberration;

    /// <summary>The screen that opens after the first mission; empty for the usual one.</summary>
    public static ref string FtueNextScene => ref state.Value.FtueNextScene;

    public static ref bool allowLockedMissionSelect => ref state.Value.AllowLockedMissionSelect;

    /// <summary>The story's mission that was chosen on the home screen. Nothing sets or reads it.</summary>
    public static ref Mission CurrentMissionID => ref state.Value.StoryMission;

    /// <summary>The briefing or story popup that was opened last; null once any popup has closed.</summary>
    public static SceneObject? PopUpObj { get => state.Value.Popup; set => state.Value.Popup = value; }

    public static ref bool isLoginStartedFromPVP => ref state.Value.IsLoginStartedFromPvp;

    /// <summary>The news was shown since the start of the game.</summary>
    public static ref bool IsGameSession => ref state.Value.HasShownNews;

    /// <summary>The kind of weapon for which the hangar opens a slot next; None for no slot.</summary>
    public static ref WeaponStaticData.WeaponType m_RecommendedSlot => ref state.Value.RecommendedWeaponType;

    /// <summary>The weapon that is chosen in that slot, as advised; null for the one that is in use.</summary>
    public static ref WeaponStaticData? m_RecommendedWeapon => ref state.Value.RecommendedWeapon;

    // How the hangar opens, and on what.
    public static ref bool GoToRudidSlectScreen => ref state.Value.OpensDroneList;
    public static ref GameMode _PreviousgameMode => ref state.Value.PreviousMode;

    /// <summary>The key of the booster that the booster screen selects when it opens. It needn't be equipped.</summary>
    public static ref string currentBooster => ref state.Value.CurrentBooster;

    /// <summary>The index of the slot for which the hangar lists weapons, whether the drone has it yet or not. Disables nothing, despite the name.</summary>
    public static ref int DisableSlot => ref state.Value.SlotToFill;

    // The running mission.

    /// <summary>The key of the gift that the running mission lends the player, until they use it; empty for none.</summary>
    public static ref string LentGift => ref state.Value.LentGift;

    /// <summary>How often the player was offered a revival in this mission, also when they declined. Nothing reads it.</summary>
    public static ref int RudidReviveCount => ref state.Value.ReviveCount;

    public static ref bool ISNukeEnable => ref state.Value.IsNukeOn;

    /// <summary>Whether a weapon of the drone has overheated in this mission.</summary>
    public static ref bool isOverhit => ref state.Value.HasWeaponOverheated;

    public static ref bool isRudidHaveCannon => ref state.Value.HasCannon;
    public static ref bool IsAutoFlare => ref state.Value.IsAutoFlare;
    public static ref bool CanFireWeapon => ref state.Value.CanFire;

    /// <summary>The match's setting for the radar, as a share from 0 to 1, despite the name. Nothing reads it.</summary>
    public static ref float Pvp_OverRideRaderPercent => ref state.Value.PvpRadarShare;

    /// <summary>A setting: the metres that the aim moves for a drag across the window, before <see cref="CurrentDragRegistanceSpeed"/> divides them.</summary>
    public static ref int CurrentDragSpeed => ref state.Value.DragSpeed;

    /// <summary>A setting: how directly the aim follows a drag. The higher, the sooner the aim stops, and the less far it moves: that distance is divided by this.</summary>
    public static ref float CurrentDragRegistanceSpeed => ref state.Value.DragResistance;

    public static ref List<AnalystScript> achievementsToDisplay => ref state.Value.AchievementsToDisplay;

    /// <summary>An achievement's banner is on the screen now.</summary>
    public static ref bool IsShowNotification => ref state.Value.IsShowingAchievement;

    /// <summary>The loading picture that a new player sees next.</summary>
    public static ref int ingameLoadingScreenIndx => ref state.Value.LoadingPictureIndex;

    // Notes of the home screen that nothing uses.
    public static ref bool ISLaunchDone => ref state.Value.IsLaunchDone;
    public static ref bool ISApplicationFouse => ref state.Value.HasFocus;
    public static ref int updateCycle => ref state.Value.UpdateCycle;
}
