/*
 * Shows name, description, rating and usable chapters of a drone or weapon as outlined text. Build
 * creates the empty texts once; Show fills them and may be called again for other gear, since it
 * overwrites all four values.
 */
namespace Kestrova;

/// <summary>Above the model: what it is, and what it is good for.</summary>
public sealed class GearHeadline : Component
{
    Text chapters = null!;
    Text name = null!;
    Text description = null!;
    Text rating = null!;

    public static GearHeadline Build(SceneObject o)
    {
        var column = o.Column(8, Align.Start).Named("Headline").Left(0).Top(0).Right(148);
        return column.Add<GearHeadline>(headline =>
        {
            headline.name = AddOutline(column.Text("", Font.Title).Named("Name"));
            headline.description = AddOutline(column.Paragraph("", Look.PrimaryText));
            headline.description.Font = Font.Lead;
            var line = column.Row(14);
            line.Icon("star", 28, Look.Amber).IsOutlined = true;
            headline.rating = AddOutline(line.Text("", Font.Emphasis));
            headline.chapters = AddOutline(line.Text("", Font.Label, Look.Amber));
        });

        // Returns the text it was given, so that a text can be created, outlined and stored in one
        // expression.
        static Text AddOutline(Text text)
        {
            text.IsOutlined = true;
            return text;
        }
    }

    public void Show(GearStaticData gear)
    {
        chapters.Value = gear.FormatUsableChapters();
        name.Value = gear.nameKey;
        description.Value = gear.descriptionKey;
        rating.Value = gear.FormatRating();
    }
}
