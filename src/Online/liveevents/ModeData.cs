using Brevix;

namespace Kestrova;

/// That of an event with a mission of its own.
public sealed class ModeData : BaseModeData
{
    /// From which score on each bucket begins.
    public int[] bucketLimit = [];

    /// Keys of its texts.
    public string MissionSummary = "", MissionObjective = "";

    public missionType m_missionType;

    public override void CopyFrom(JsonMap data)
    {
        base.CopyFrom(data);
        if (data.Has("buckets"))
            bucketLimit = Array.ConvertAll(data.Said("buckets").Split('~'), limit => (int)EventWords.Number(limit, 0));
        if (data.Has("missionType"))
            m_missionType = Utility.ParseEnum(missionType.None, data.Said("missionType").Trim());
        MissionSummary = data.Has("MissionSummary") ? data.Said("MissionSummary") : MissionSummary;
        MissionObjective = data.Has("MissionObjective") ? data.Said("MissionObjective") : MissionObjective;
    }
}
