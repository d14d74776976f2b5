/*
 * Counts the won missions of a list and shows the result as text and as a segmented bar. Build
 * creates the controls once; UpdateMissionData then has to be called with the list, and again
 * whenever wins should show, since nothing here listens for changes.
 */
namespace Kestrova;

/// <summary>Shows how many missions of a series are won, in words and as a bar.</summary>
public sealed class MissionSelectionScript : Component
{
    Text m_MissionValue = null!;
    Bar m_ProgressVal = null!;

    public int GetCompleteMissionCount { get; private set; }

    public static MissionSelectionScript Build(SceneObject o, string name = "")
    {
        var column = o.Column(10).Named("Progress");
        var words = column.Row(12);
        words.Text(name, Font.Emphasis).Grow();
        return column.Add<MissionSelectionScript>(selection =>
        {
            selection.m_MissionValue = name == "" ? words.Text("", Font.Emphasis) : words.Text("", Font.Label, Look.SecondaryText);
            selection.m_ProgressVal = column.Bar(BarKind.Progress, 0);
        });
    }

    public void UpdateMissionData(List<MissionStaticData> missions)
    {
        var won = missions.Count(mission => mission.IsWon());
        GetCompleteMissionCount = won;
        m_MissionValue.Value = missions.Count == 0 ? ""
            : LocalizationPlatform.FormatText("L_Completed", $"{won}", $"{missions.Count}");
        // The cast avoids integer division: 3 won of 12 give 0.25. Math.Max makes an empty list
        // give 0 instead of dividing by zero.
        m_ProgressVal.Value = (float)won / Math.Max(1, missions.Count);
        m_ProgressVal.Segments = missions.Count;
    }
}
