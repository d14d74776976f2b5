namespace Kestrova;

/// <summary>Steps of the menu tutorial. Only those that `data/tutorial.json` describes are ever shown, even where code checks for others.</summary>
public enum eFTUE_STATE
{
    NONE = -1, HOME1,
    HOME2 = 3,
    HOME3 = 6,
    PLAYER_LOADOUT = 9,
    GO_TO_MISSION_SELECTION = 15,
    MISSION = 17,
    CHALLENGE_MISSION = 19,
    PATH_SELECT = 25, TIER_UNLOCK1, TIER_UNLOCK2,
    STORY_MISSION_MSG = 30, STORYMODE_LIVINGHELL,
    STORYMODE_UPGRADE_MSG = 33,
    STORYMODE_UPGRADE_WEAPON = 36,
    STORYMODE_RATING_MSG = 38, STORY_MISSION_START,
    Player_ProfileHud_MSG = 80,
    Player_ProfileHud = 83,
    Player_profileScreen = 86,
    Player_profileLogin = 89,
    Player_profileScreen_MSG = 92,
    Player_profileScreen_Back = 95,
    MAX = 500,
}
