namespace Kestrova;

public sealed class MissionChallengeData : RudidGameData
{
    public int order;
    public string challenge = "";
    public string reward = "";
    public string mission = "";

    public MissionChallengeData() => ModelType = RudidStaticDataMap.MISSIONCHALLENGEKEY;
}
