using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrova;

/// <summary>The lessons of the menu and those in battle, as data/tutorial.json tells them.</summary>
public sealed class Lessons
{
    static readonly JsonSerializerOptions jsonOptions = new(JsonOptions.Default) { Converters = { new JsonStringEnumConverter() } };

    // Steps belong to a chapter: the first type lists the chapters, the second the steps.
    public List<LessonStep<eFTUE_SAVE_STATE, eFTUE_STATE>> menu = [];
    public List<LessonStep<eINGAME_FTUE_SAVE_STATE, eINGAME_STATE>> battle = [];

    /// <summary>A mission's lessons, in the order in which they come. In battle, a step's screen is the mission.</summary>
    public List<LessonStep<eINGAME_FTUE_SAVE_STATE, eINGAME_STATE>> GetMissionLessons(string mission) => battle.FindAll(step => step.screen == mission);

    public static Lessons Read() => HVJsonHelper.Deserialize<Lessons>(Resources.Text("tutorial"), jsonOptions) ?? new();
}
