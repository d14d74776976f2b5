using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrova;

/// A step of the lessons: what is lit, who says what beside it, and what ends it.
public sealed class Lesson<TChapter, TStep> where TChapter : struct, Enum where TStep : struct, Enum
{
    public TChapter chapter;
    public TStep step, next;

    /// The screen or the mission in which the step comes.
    public string screen = "";

    /// Conditions. All must hold, or else the step is passed over.
    public string[] when = [];

    /// A condition that tells that the player has done this already: then the step counts as told.
    public string done = "";

    /// Controls, by their names or paths below the screen.
    public string[] light = [];

    /// Without a text it is silent: no plate, no darkness.
    public string text = "", who = "";

    public PlateSide plate;
    public bool arrow = true;

    /// Keys that do the same as the control. Keys that the control itself shows aren't repeated on the plate.
    public Key[] keys = [];

    /// What the left button does, and the words before the keys.
    public MouseMove mouse;
    public string or = "";

    /// Seconds before it comes.
    public float wait;

    /// What the player does; "press" is a click or a key on what is lit.
    public string ends = "press";

    /// Names of the analytics events for when the step is shown, and for when it has ended.
    public string shownReport = "", endReport = "";
}

/// The lessons of the menu and those in battle, as data/tutorial.json tells them.
public sealed class Lessons
{
    static readonly JsonSerializerOptions form = new(JsonForm.Default) { Converters = { new JsonStringEnumConverter() } };

    public List<Lesson<eFTUE_SAVE_STATE, eFTUE_STATE>> menu = [];
    public List<Lesson<eINGAME_FTUE_SAVE_STATE, eINGAME_STATE>> battle = [];

    /// A mission's lessons, in the order in which they come.
    public List<Lesson<eINGAME_FTUE_SAVE_STATE, eINGAME_STATE>> In(string mission) => battle.FindAll(step => step.screen == mission);

    public static Lessons Read() => HVJsonHelper.Deserialize<Lessons>(Resources.Text("tutorial"), form) ?? new();
}
