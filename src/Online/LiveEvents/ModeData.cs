using Brevix;

namespace Kestrova;

/// <summary>The settings of an event with its own mission.</summary>
public sealed class ModeData : BaseModeData
{
    /// <summary>The lowest score of each bucket. Buckets are groups of players with similar scores; each has a board of its own.</summary>
    public int[] bucketLimit = [];

    /// <summary>The key of a text.</summary>
    public string MissionSummary = "";

    /// <summary>The key of a text.</summary>
    public string MissionObjective = "";

    public missionType m_missionType;

    public override void CopyFrom(JsonMap data)
    {
        base.CopyFrom(data);
        if (data.HasValue("buckets"))
            bucketLimit = Array.ConvertAll(data.GetText("buckets").Split('~'), limit => (int)EventNumbers.ParseNumber(limit, 0));

        if (data.HasValue("missionType"))
            m_missionType = Utility.ParseEnum(missionType.None, data.GetText("missionType").Trim());

        MissionSummary = data.HasValue("MissionSummary") ? data.GetText("MissionSummary") : MissionSummary;
        MissionObjective = data.HasValue("MissionObjective") ? data.GetText("MissionObjective") : MissionObjective;
    }
}
