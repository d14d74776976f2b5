namespace Kestrova;

/// Above the model: what it is, and what it is good for.
public sealed class GearHeadline : Component
{
    const int Stars = 5;
    const float BestRating = 10;

    Text chapters = null!, name = null!, description = null!, rating = null!;
    Stars stars = null!;

    public static GearHeadline Build(SceneObject o)
    {
        var column = o.Column(8, Align.Start).Named("Headline").Left(0).Top(0).Right(148);
        return column.Add<GearHeadline>(it =>
        {
            it.name = Outlined(column.Text("", Font.Title).Named("Name"));
            it.description = Outlined(column.Paragraph("", Look.Text));
            it.description.Font = Font.Lead;
            var line = column.Row(14);
            it.stars = line.Stars(0, Stars);
            it.rating = Outlined(line.Text("", Font.Value));
            it.chapters = Outlined(line.Text("", Font.Label, Look.Amber));
        });

        static Text Outlined(Text text)
        {
            text.IsOutlined = true;
            return text;
        }
    }

    public void Show(GearStaticData gear)
    {
        (chapters.Value, name.Value, description.Value) = (gear.Chapters(), gear.nameKey, gear.descriptionKey);
        (stars.Lit, rating.Value) = ((int)MathF.Ceiling(gear.CurrentRating / BestRating * Stars), gear.Rating());
    }
}
