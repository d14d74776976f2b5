using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrova;

/// <summary>A step of the lessons: what is lit, who says what beside it, and what ends it.</summary>
public sealed class Lesson<TChapter, TStep> where TChapter : struct, Enum where TStep : struct, Enum
{
    public TChapter chapter;
    public TStep step;
    public TStep next;

    /// <summary>The screen or the mission in which the step comes.</summary>
    public string screen = "";

    /// <summary>Conditions. All must hold, or else the step is passed over.</summary>
    public string[] when = [];

    /// <summary>A condition that tells that the player has done this already: then the step counts as told.</summary>
    public string done = "";

    /// <summary>Controls, by their names or paths below the screen.</summary>
    public string[] light = [];

    /// <summary>Without a text the step is silent: no plate, no darkness.</summary>
    public string text = "";
    public string who = "";

    public PlateSide plate;
    public bool arrow = true;

    /// <summary>Keys that do the same as the control. Keys that the control itself shows aren't repeated on the plate.</summary>
    public Key[] keys = [];

    /// <summary>What the left mouse button does that the keys do, too.</summary>
    public MouseMove mouse;

    /// <summary>The text key of the words between the mouse and the keys, such as "or".</summary>
    public string or = "";

    /// <summary>Seconds to wait before the step is shown.</summary>
    public float wait;

    /// <summary>
    /// What ends the step. "press": a click or a key on what is lit; "answer": the button beside the text; "launch": the start of the mission;
    /// "now": nothing, the step is over at once. In battle, only "press".
    /// </summary>
    public string ends = "press";

    /// <summary>Name of the analytics event for when the step is shown.</summary>
    public string shownReport = "";

    /// <summary>Name of the analytics event for when the step has ended.</summary>
    public string endReport = "";
}

/// <summary>The lessons of the menu and those in battle, as data/tutorial.json tells them.</summary>
public sealed class Lessons
{
    static readonly JsonSerializerOptions jsonOptions = new(JsonOptions.Default) { Converters = { new JsonStringEnumConverter() } };

    public List<Lesson<eFTUE_SAVE_STATE, eFTUE_STATE>> menu = [];
    public List<Lesson<eINGAME_FTUE_SAVE_STATE, eINGAME_STATE>> battle = [];

    /// <summary>A mission's lessons, in the order in which they come.</summary>
    public List<Lesson<eINGAME_FTUE_SAVE_STATE, eINGAME_STATE>> GetMissionLessons(string mission) => battle.FindAll(step => step.screen == mission);

    public static Lessons Read() => HVJsonHelper.Deserialize<Lessons>(Resources.Text("tutorial"), jsonOptions) ?? new();
}
