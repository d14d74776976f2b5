namespace Kestrova;

/// <summary>A step of the lessons: what is lit, who says what beside it, and what ends it.</summary>
public sealed class LessonStep<TChapter, TStep> where TChapter : struct, Enum where TStep : struct, Enum
{
    public TChapter chapter;
    public TStep step;
    public TStep next;

    /// <summary>The menu's screen on which the step comes; for a lesson in battle, the mission.</summary>
    public string screen = "";

    /// <summary>Names of conditions for <see cref="FtueManager.IsConditionMet"/>. All must hold, or else the step is passed over.</summary>
    public string[] when = [];

    /// <summary>Names the condition that holds once the player has done what the step asks for. The step then ends, even before it is shown.</summary>
    public string done = "";

    /// <summary>The controls that the step highlights, by their names or paths below the screen.</summary>
    public string[] light = [];

    /// <summary>Without a text the step is silent: no plate, no darkness.</summary>
    public string text = "";
    public string who = "";

    /// <summary>The side of the control on which the plate with the text stands.</summary>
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
