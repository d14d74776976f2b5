namespace Kestrova;

/// <summary>The keys of sounds that are no menu sounds.</summary>
public sealed partial class AudioManagerScript
{
    public const string CLIP_NAME_HUD_SLIDE_OUT = "CLIP_NAME_HUD_SLIDE_OUT";
    public const string CLIP_NAME_HUD_SLIDE_IN = "CLIP_NAME_HUD_SLIDE_IN";
    public const string CLIP_NAME_HUD_CHALLENGE_COMPLETE = "CLIP_NAME_HUD_CHALLENGE_COMPLETE";
    public const string CLIP_NAME_HUD_CHALLENGE_FAILED = "CLIP_NAME_HUD_CHALLENGE_FAILED";
    public const string CLIP_NAME_HUD_ACHIEVEMENT_COMPLETED = "CLIP_NAME_HUD_ACHIEVEMENT_COMPLETED";
    public const string CLIP_NAME_RESULTS_FLY_IN = "CLIP_NAME_RESULTS_FLY_IN";
    public const string CLIP_NAME_RESULTS_PAGE_FLY_IN = "CLIP_NAME_RESULTS_PAGE_FLY_IN";
    public const string CLIP_NAME_PAUSE = "CLIP_NAME_PAUSE";
    public const string CLIP_NAME_BUTTON_DISABLED_CLICK = "CLIP_NAME_BUTTON_DISABLED_CLICK";
    public const string CLIP_NAME_MISSION_UNLOCK = "CLIP_NAME_MISSION_UNLOCK";
    public const string CLIP_NAME_MISSION_SELECT = "CLIP_NAME_MISSION_SELECT";
    public const string CLIP_NAME_MISSION_LOCKED_CLICK = "CLIP_NAME_MISSION_LOCKED_CLICK";
    public const string CLIP_NAME_RUDID_UNLOCKED = "CLIP_NAME_RUDID_UNLOCKED";
    public const string CLIP_NAME_WEAPON_UNLOCKED = "CLIP_NAME_WEAPON_UNLOCKED";
    public const string CLIP_NAME_RUDID_SELECT = "CLIP_NAME_RUDID_SELECT";
    public const string CLIP_NAME_RUDID_EQUIP = "CLIP_NAME_RUDID_EQUIP";
    public const string CLIP_NAME_TUTORIAL_TEXT = "CLIP_NAME_TUTORIAL_TEXT";
    public const string CLIP_NAME_TUTORIAL_OPEN = "CLIP_NAME_TUTORIAL_OPEN";
    public const string CLIP_NAME_TUTORIAL_CLOSE = "CLIP_NAME_TUTORIAL_CLOSE";
    public const string CLIP_NAME_RUDID_KILLED_STATIC = "CLIP_NAME_RUDID_KILLED_STATIC";
    public const string CLIP_NAME_FIRE_SPECIAL_AIRSTRIKE = "CLIP_NAME_FIRE_SPECIAL_AIRSTRIKE";
    /// <summary>The siren of the solar cannon, which fires a beam and no missile.</summary>
    public const string CLIP_NAME_FIRE_SPECIAL_ICBM = "CLIP_NAME_FIRE_SPECIAL_ICBM";
    public const string CLIP_NAME_ALLIES_RESCUED = "CLIP_NAME_ALLIES_RESCUED";
    public const string CLIP_NAME_LEVEL_UP_STAR = "CLIP_NAME_LEVEL_UP_STAR";
    public const string CLIP_NAME_RESULTS_WIN_STINGER = "CLIP_NAME_RESULTS_WIN_STINGER";
    public const string CLIP_NAME_RESULTS_LOSE_STINGER = "CLIP_NAME_RESULTS_LOSE_STINGER";
    public const string CLIP_NAME_INGAME_WIN_STINGER = "CLIP_NAME_INGAME_WIN_STINGER";
    public const string CLIP_NAME_INGAME_LOSE_STINGER = "CLIP_NAME_INGAME_LOSE_STINGER";
    public const string CLIP_NAME_BACK_BUTTON = "CLIP_NAME_BACK_BUTTON";
    public const string CLIP_NAME_TABS_BUTTON = "CLIP_NAME_TABS_BUTTON";
    public const string CLIP_NAME_OPTIONS_BUTTON = "CLIP_NAME_OPTIONS_BUTTON";
    public const string CLIP_NAME_CAMPAIGN_MAP_SELECT = "CLIP_NAME_CAMPAIGN_MAP_SELECT";
    public const string CLIP_NAME_LEVELUP_STAMP = "CLIP_NAME_LEVELUP_STAMP";
    public const string CLIP_NAME_CANNON_ZOOM = "CLIP_NAME_CANNON_ZOOM";
    public const string CLIP_NAME_UI_FLIR = "CLIP_NAME_UI_FLIR";
    public const string CLIP_NAME_LEVELUP_PULSE = "CLIP_NAME_LEVELUP_PULSE";
    public const string CLIP_NAME_ENHANCE_EQUIP = "CLIP_NAME_ENHANCE_EQUIP";
    public const string CLIP_NAME_EXPLOSION = "CLIP_NAME_EXPLOSION";
    public const string CLIP_PVP_Challenge_Completed = "PVP_Challenge_Completed";
    public const string CLIP_PVP_Challenge_Fail = "PVP_Challenge_Fail";
    public const string CLIP_PVP_Mission_Start = "PVP_Mission_Start";
    public const string CLIP_PVP_Mission_End = "PVP_Mission_End";
    public const string CLIP_PVP_NewChallenge = "PVP_NewChallenge";
    public const string CLIP_PVP_1st_position = "PVP_1st_position";
    public const string CLIP_PVP_Toast_ChangeInLeaderboard = "PVP_Toast_ChangeInLeaderboard";
    public const string CLIP_PVP_CountDownTimerStart = "PVP_CountDownTimerStart";
    public const string CLIP_PVP_MissionEndCountDown = "PVP_MissionEndCountDown";
    public const string CLIP_PVP_NewMatch = "PVP_NewMatch";
    public const string CLIP_PVP_Mission_complete = "PVP_Mission_complete";
    public const string CLIP_PVP_ResultScreen_WagerSound = "PVP_ResultScreen_WagerSound";
    public const string CLIP_PVP_PrefightMachineInSound = "PVP_PrefightMachineInSound";
    public const string CLIP_PVP_WagerMachine_CountingSound = "PVP_WagerMachine_CountingSound";
    public const string CLIP_PVP_WagerMachine_CountEnd = "PVP_WagerMachine_CountEnd";
    public const string CLIP_PVP_reward_Gold = "PVP_reward_Gold";
    public const string CLIP_PVP_reward_BattleTokens = "PVP_reward_BattleTokens";
}
