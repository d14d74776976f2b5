namespace Kestrova;

public sealed class MissionData : RudidGameData
{
    public string HVAID = "";
    public string GameMode = "";
    public string summary_key = "";
    public string win_key = "";

    /// <summary>The key of the achievement that is the mission's goal, not a text.</summary>
    public string objective = "";

    /// <summary>The mission's own scene, such as Story_T1_M1.</summary>
    public string scene_name = "";

    /// <summary>The place at a time of day, such as Sadir_Dusk: the scenery of <see cref="scene_name"/>, and its photo on screens.</summary>
    public string scene_art_name = "";

    /// <summary>The folder in Resources/SceneLightmaps whose file changes the sky, sun and colours of the place; None for no change. No texture, despite the name.</summary>
    public string lightmap = "";

    public string name_key = "";
    public string type = "";
    public string tier_no = "";
    public string objectiveRewardPK = "";
    public string targets = "";

    /// <summary>Countdown if a clock decides the mission, Stats if kills or points do. No screen reads this value: the HUD goes by the mission's rules.</summary>
    public string statsDisplayType = "";

    /// <summary>The mission's place among those of its tier and game mode, from 1.</summary>
    public int position;

    /// <summary>The keys of the missions that winning this one opens.</summary>
    public List<string>? unlocked_Missions;

    public MissionData() => ModelType = RudidStaticDataMap.MISSIONKEY;
}
