namespace Kestrova;

/// <summary>Gives a mission one of its challenges. All three are named by their keys: the mission, the challenge and its reward.</summary>
public sealed class MissionChallengeData : RudidGameData
{
    public int order;
    public string challenge = "";
    public string reward = "";
    public string mission = "";

    public MissionChallengeData() => ModelType = RudidStaticDataMap.MISSIONCHALLENGEKEY;
}
