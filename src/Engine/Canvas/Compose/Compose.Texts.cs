/*
 * Builds texts, pictures and small indicators as children of the object they are called on. Each
 * method gets its child from New, which gives it a Rectangle, and sets up the component in the
 * callback handed to Add. Photo, Remark, IconText, Tag and Loading are put together from these
 * simpler methods and Row. Mind what comes back: Remark and IconText return the text inside a row,
 * so Placing calls on the result act on that text and not on the row.
 */
using SkiaSharp;

namespace Engine;

public static partial class Compose
{
    /// <summary>A text of one line.</summary>
    public static Text Text(this SceneObject o, string text, Font? font = null, SKColor? colour = null,
        Align align = Align.Start) => New(o, text).Add<Text>(t =>
        {
            // A null font or colour means the default of the look, which can't stand in the
            // signature because it is no compile-time constant.
            t.Font = font ?? Font.Label;
            t.Colour = colour ?? Look.PrimaryText;
            t.Align = align;
            t.Value = text;
        });

    /// <summary>A text of as many lines as it needs. On popups it is a little larger.</summary>
    public static Text Paragraph(this SceneObject o, string text, SKColor? colour = null, Align align = Align.Start)
    {
        // The font is chosen once, while building. A popup's Plate must therefore be there, with
        // its Kind set, before its paragraphs are added; with no Plate above, the pattern fails on
        // null and Font.Body is used.
        var isInPopup = o.GetAbove<Plate>() is { Kind: PlateKind.Popup };
        var made = o.Text(text, isInPopup ? Font.Lead : Font.Body, colour ?? Look.SecondaryText, align);
        made.Wraps = true;
        return made;
    }

    /// <summary>
    /// The size is a square. Without a colour, Look.GetIconColour chooses by the icon's name, with
    /// the secondary text colour handed to it.
    /// </summary>
    public static Image Icon(this SceneObject o, string icon, float size = 28, SKColor? colour = null) =>
        New(o, icon).Size(size, size).Add<Image>(i =>
            { i.Icon = icon; i.Colour = colour ?? Look.GetIconColour(icon, Look.SecondaryText); });

    /// <summary>A picture by its resource path.</summary>
    public static Image Picture(this SceneObject o, string path, Fit fit = Fit.Inside) =>
        New(o, path).Add<Image>(i => { i.Picture = Resources.Picture(path); i.Fit = fit; });

    /// <summary>A picture that darkens towards its lower edge, where its title stands.</summary>
    public static SceneObject Photo(this SceneObject o, string path, string title, float height)
    {
        // Only the height is set here; the width is left to the caller or to the layout around it.
        var photo = New(o, title).Height(height);
        // Fill gives back the Image and not its object, which is why Radius can be set at the end
        // of the chain.
        photo.Picture(path, Fit.Cover).Fill().Radius = 3;
        // Covers the lower half: for a height of 200, the gradient is 100 units high.
        New(photo, "Gradient").Left(0).Right(0).Bottom(0).Height(height / 2).Add<Gradient>(s => s.To = Look.NearBlack.Alpha(0.75f));
        photo.Text(title, Font.Large).Left(16).Right(16).Bottom(6);
        return photo;
    }

    /// <summary>A remark in the upper right corner of a photo. Returns its text.</summary>
    public static Text Remark(this SceneObject photo, string icon, string text)
    {
        // Fixed by its right and top edges alone, with no Left or Width, so the row hangs from the
        // corner.
        var row = photo.Row(10).Named("Remark").Right(16).Top(16).Height(32);
        row.Icon(icon, 26, Look.PrimaryText);
        var remark = row.Text(text, Font.Small);
        remark.IsOutlined = true;
        return remark;
    }

    /// <summary>A line that begins with an icon. Returns its text.</summary>
    public static Text IconText(this SceneObject o, string icon, string text, SKColor? iconColour = null, Font? font = null,
        SKColor? colour = null)
    {
        var row = o.Row(10).Named(text);
        row.Icon(icon, 28, iconColour ?? Look.GetIconColour(icon, Look.SecondaryText));
        // A null font is passed on, so Text falls back to Font.Label; the colour is filled in here
        // because Text's own default is the primary one.
        return row.Text(text, font, colour ?? Look.SecondaryText);
    }

    public static IconAmount IconAmount(this SceneObject o, string icon, string amount, Font? font = null) =>
        New(o, "IconAmount").Add<IconAmount>(p =>
        {
            p.Icon = icon;
            p.Amount = amount;
            p.Font = font ?? Font.Emphasis;
        });

    public static Stars Stars(this SceneObject o, int lit, int count = 5, float size = 28) =>
        New(o, "Stars").Add<Stars>(s =>
        {
            s.Lit = lit;
            s.Count = count;
            s.StarSize = size;
        });

    public static KeyCap KeyCap(this SceneObject o, Key key) => New(o, "Key").Add<KeyCap>(k => k.Key = key);

    /// <summary>
    /// The states are handed on in the order of the arguments; with none given, All is an empty
    /// array and not null.
    /// </summary>
    public static ChallengeMarks ChallengeMarks(this SceneObject o, float size, params ChallengeState[] all) =>
        New(o, "ChallengeMarks").Add<ChallengeMarks>(marks => { marks.All = all; marks.MarkSize = size; });

    /// <summary>A player's picture.</summary>
    public static PlayerEmblem Emblem(this SceneObject o, string icon, int colourIndex, float size = 136) =>
        New(o, "Emblem").Size(size, size).Add<PlayerEmblem>(p => { p.Icon = icon; p.ColourIndex = colourIndex; });

    public static CountryCode Country(this SceneObject o, string code) =>
        New(o, "Country").Add<CountryCode>(c => c.Code = code);

    /// <summary>
    /// The width follows from the height: the default of 66 gives 59.4.
    /// </summary>
    public static RankBadge Rank(this SceneObject o, string rank, float height = 66) =>
        New(o, "Rank").Size(height * 0.9f, height).Add<RankBadge>(r => r.Rank = rank);

    /// <summary>A number over the top right corner of a button, tab or card.</summary>
    public static Badge Badge(this SceneObject o, string value)
    {
        // IgnoreLayout keeps a row or column on the button from placing the badge among its
        // children. The negative distances put it 9 units beyond the right edge and 11 above the
        // top.
        var badge = New(o, "Badge").IgnoreLayout().Right(-9).Top(-11);
        return badge.Add<Badge>(b => b.Value = value);
    }

    /// <summary>A word on a plate of its own.</summary>
    public static SceneObject Tag(this SceneObject o, string word)
    {
        // Pad needs the layout group that Row adds, so this can't start from a plain Box. It
        // leaves 12 units at the left and right, none above and below.
        var tag = o.Row(gap: 0).Named(word).Height(32).Pad(12, 0);
        // The plate is added to the row's own object and not to a child, so it isn't laid out
        // beside the word.
        tag.Add<Plate>(plate => { plate.Kind = PlateKind.Plain; plate.Colour = Look.Amber; });
        tag.Text(word, Font.Small, Look.Ink);
        return tag;
    }

    public static Bar Bar(this SceneObject o, BarKind kind, float value, int segments = 0) =>
        New(o, "Bar").Add<Bar>(b =>
        {
            b.Kind = kind;
            b.Value = value;
            b.Segments = segments;
        });

    /// <summary>A statistic: icon, name and value above a bar.</summary>
    public static Statistic Statistic(this SceneObject o, string icon, string name)
    {
        var column = New(o, name);
        return column.Add<Statistic>(s => s.Build(icon, name));
    }

    public static PageMarks PageMarks(this SceneObject o, int count, int chosen = 0) =>
        New(o, "Pages").Add<PageMarks>(m => { m.Count = count; m.Chosen = chosen; });

    /// <summary>Turns while something is awaited, with a line that says what for.</summary>
    public static SceneObject Loading(this SceneObject o, string message)
    {
        // The row is returned instead of the text, so the caller places or hides ring and message
        // together.
        var row = o.Row(20).Named("Loading");
        New(row, "Ring").Add<Spinner>();
        row.Text(message, new(24, Weight.Medium), Look.SecondaryText);
        return row;
    }
}
