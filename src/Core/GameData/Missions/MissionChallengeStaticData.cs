/*
 * Links a mission to a challenge by their keys, with an order to sort by. It is filled either from
 * a mission's row or from a PvP entry.
 */
namespace Kestrova;

/// <summary>A challenge that belongs to a mission.</summary>
public sealed class MissionChallengeStaticData : StaticRecord, IStaticJsonGameData, ISortable
{
    public string missionPk = "";
    public string challengePk = "";
    public string rewardPk = "";
    public int order;

    protected override string RecordIdPrefix => "mission_challenge_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (MissionChallengeData)data;
        pk = row.pk;
        missionPk = row.mission;
        challengePk = row.challenge;
        order = row.order;
        rewardPk = row.reward;
    }

    /// <summary>
    /// The caller supplies the record's key and mission, while the entry's own pk names the
    /// challenge. rewardPk stays untouched.
    /// </summary>
    public void SetUpPvpData(string key, PVP_ChallengesData data, string mission)
    {
        pk = key;
        missionPk = mission;
        challengePk = data.pk;
        order = data.OrderID;
    }

    public int GetSortValue() => order;
}
