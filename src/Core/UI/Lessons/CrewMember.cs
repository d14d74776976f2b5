namespace Kestrova;

/// <summary>
/// A member of the crew who speaks to the player: name, icon and colours of their emblem. <see cref="All"/> has them in the order in which
/// they appear.
/// </summary>
public sealed record CrewMember(string Name, string Icon, int ColourIndex)
{
    public static readonly CrewMember[] All = [new("Goeldner", "star", 0), new("Tann", "soldier", 1), new("Reck", "plus", 5), new("Lexi", "repair", 4)];

    /// <summary>The speaker whose name ends the text's key.</summary>
    public static CrewMember? FindSpeaker(string key) => Array.Find(All, speaker => key.EndsWith("_" + speaker.Name));

    public void AddSpeech(SceneObject panel, string text, float emblemSize = 104)
    {
        var row = panel.Row(28, Align.Start).Named(Name);
        row.Emblem(Icon, ColourIndex, size: emblemSize);
        var speech = row.Column(6).Width(0).Grow();
        speech.Text($"Label_{Name}", Font.Label, Look.SecondaryText);
        speech.Paragraph(text, Look.PrimaryText);
    }
}
