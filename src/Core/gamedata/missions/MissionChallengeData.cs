namespace Kestrova;

public sealed class MissionChallengeData : RudidGameData
{
    public int order;
    public string challenge = "", reward = "", mission = "";

    public MissionChallengeData() => ModelType = RudidStaticDataMap.MISSIONCHALLENGEKEY;
}
