namespace Kestrova;

public sealed class MissionData : RudidGameData
{
    public string HVAID = "", GameMode = "", summary_key = "", win_key = "", objective = "", scene_name = "",
        scene_art_name = "", lightmap = "", name_key = "", type = "", tier_no = "", objectiveRewardPK = "", targets = "",
        statsDisplayType = "";
    public int position;
    public List<string>? unlocked_Missions;

    public MissionData() => ModelType = RudidStaticDataMap.MISSIONKEY;
}
