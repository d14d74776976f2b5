/*
 * Draws one battle lesson at a time: a plate with its sentence, brackets around what it speaks of,
 * and a target on an enemy while aiming or firing is taught. Show clears the previous lesson
 * before it sets shownLesson, by which the rest of the class knows that a lesson is running. The
 * highlights aren't part of the plate, so the plate can go while they stay.
 */
using BattleLesson = Kestrova.LessonStep<Kestrova.eINGAME_FTUE_SAVE_STATE, Kestrova.eINGAME_STATE>;

namespace Kestrova;

partial class InGameFtueManager
{
    /// <summary>Canvas units from the lower edge to a lesson's plate: the weapons need the room below it.</summary>
    const float PlateBottom = 200;

    SceneObject m_container = null!;
    SceneObject? lessonPlate;
    Tween? reminder;

    /// <summary>
    /// Clear doesn't reset this. It destroys the target's object through the highlights, after
    /// which the getter gives null and IsAimedAtEnemy returns false.
    /// </summary>
    NearestEnemy? enemy { get => field.NullIfDestroyed(); set; }

    /// <summary>Brackets around what the lesson means.</summary>
    readonly List<SceneObject> highlights = [];

    public void Show(BattleLesson step)
    {
        Clear();
        shownLesson = step;
        lessonPlate = KeyLesson.Show(m_container, step.text, step.mouse, orText: step.or, step.keys, PersistentDataManager.SkipLessons);
        lessonPlate.Get<Plate>()!.CatchesPointer = false;   // the player may drag there, too
        if (CanvasHUDMain.Instance is { IsLimitedToFiring: false })
            lessonPlate.Bottom(PlateBottom);

        foreach (var name in step.light)
            if (CanvasHUDMain.Instance?.FindPart(name) is { } part)
                Highlight(part.Box("Lit").IgnoreLayout().Fill());

        if (step.step is eINGAME_STATE.First_DragToAim or eINGAME_STATE.First_Fire)
        {
            enemy = m_container.Box("Target").Add<NearestEnemy>(n => n.MinDistanceFromAim = step.step == eINGAME_STATE.First_DragToAim ? 5 : 0);
            // Listed without going through Highlight, so it gets no pulsing brackets here, yet
            // Clear still removes it.
            highlights.Add(enemy.Owner);
        }

        var mark = step.step == eINGAME_STATE.Diamond_Navigation ? MarkGrouping.NextEdgeMark : null;
        if (mark != null)
            Highlight(mark.Owner.Box("Lit").Size(72, 72));

        lessonPlate.Add<LessonPlacement>(s => s.ExplainedMark = mark?.Get<Rectangle>());
        lessonPlate.KeepUnitMarksAway();
        CanvasHUDMain.Instance?.UpdateAreasWithoutMarks();
        CanvasHUDMain.Instance?.HideRadio();
    }

    void Highlight(SceneObject frame)
    {
        frame.Add<Brackets>(b => { b.Distance = 10; b.IsOutlined = true; });
        _ = new Tween(frame, 0.35f, t => frame.LocalScale = new(1 + 0.06f * t)) { Runs = -1, Yoyo = true, Curve = Ease.Linear };
        highlights.Add(frame);
    }

    /// <summary>Whether the aim is on the enemy whom the lesson means.</summary>
    public bool IsAimedAtEnemy(Vector3 aim) => enemy?.IsAimedAt(aim) == true;

    /// <summary>Pulses the lesson's sentence when the player pulls the trigger while everybody stands still.</summary>
    public void Remind()
    {
        // Skips the call while a pulse is still running, so quick pulls of the trigger don't start
        // several tweens on one scale. A pulse grows the plate to 1.08 and brings it back.
        if (lessonPlate is not { } plate || reminder is { HasEnded: false })
            return;

        reminder = new(plate, 0.18f, t => plate.LocalScale = new(1 + 0.08f * t)) { Runs = 2, Yoyo = true };
    }

    /// <summary>
    /// Leaves shownLesson and the highlights as they are, so the lesson still counts as running;
    /// Clear is what ends it.
    /// </summary>
    public void HideLessonPlate()
    {
        lessonPlate?.Destroy();
        lessonPlate = null;
    }

    public void Clear()
    {
        HideLessonPlate();
        highlights.ForEach(light => light.Destroy());
        highlights.Clear();
        shownLesson = null;
    }
}
