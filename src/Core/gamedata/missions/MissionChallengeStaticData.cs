namespace Kestrova;

/// A challenge that belongs to a mission.
public sealed class MissionChallengeStaticData : StaticRecord, IStaticJsonGameData, ISortable
{
    public string missionPk = "", challengePk = "", rewardPk = "";
    public int order;

    protected override string ClientIdPrefix => "mission_challenge_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (MissionChallengeData)data;
        (pk, missionPk, challengePk, order, rewardPk) = (row.pk, row.mission, row.challenge, row.order, row.reward);
    }

    public void SetUpPvpData(string key, PVP_ChallengesData data, string mission) =>
        (pk, missionPk, challengePk, order) = (key, mission, data.pk, data.OrderID);

    public int GetSortValue() => order;
}
