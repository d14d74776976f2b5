using SkiaSharp;

namespace Kestrova;

/// <summary>What the panels of the HUD are built of, beside the parts of all screens.</summary>
static class HudParts
{
    /// <summary>
    /// Adds words that come and go. They stand on a plate, since the ground below may be as light as they are. <paramref name="barColour"/> is the
    /// colour of a lit bar at its edge.
    /// </summary>
    public static Callout Callout(this SceneObject o, string name, Font font, SKColor? barColour = null)
    {
        var plate = o.Glass(name, barColour).Pad(24, 12);
        plate.Get<Plate>()!.CatchesPointer = false;
        plate.Text("", font, align: Align.Centre);
        return plate.Add<Callout>();
    }

    /// <summary>Lists what wins and loses the mission, and how far that is at this moment.</summary>
    public static void Goals(this SceneObject column, IEnumerable<HudGoal> goals)
    {
        foreach (var goal in goals)
        {
            var row = column.Row(14).Named("Goal");
            row.Icon(goal.Icon, 28, goal.Colour);
            row.Text(goal.TextOrKey, new(24, Weight.Medium)).Width(0).Grow().Wraps = true;
            row.Text(goal.GetProgressText(), Font.Emphasis).Named("Progress");
        }
    }

    public static SceneObject KeepUnitMarksAway(this SceneObject plate) => plate.Add<AreaWithoutMarks>().Owner;

    /// <summary>Adds a sound that is equally loud wherever the camera is. <paramref name="clip"/> is its name in Sounds.</summary>
    public static GameSoundScript AddSound(this SceneObject o, string clip)
    {
        var voice = o.Child($"Sound {clip}");
        var source = voice.Add<SoundSource>(s => s.Is2D = true);
        return voice.Add<GameSoundScript>(sound =>
        {
            sound._AudioSource = source;
            sound.m_ClipVariationList = Resources.Sound("Sounds/" + clip) is { } found ? [found] : [];
        });
    }
}
