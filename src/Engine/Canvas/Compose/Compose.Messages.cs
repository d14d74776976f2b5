using SkiaSharp;

namespace Engine;

public static partial class Compose
{
    public static Plate Plate(this SceneObject o, PlateKind kind, SKColor? colour = null) =>
        New(o, "Plate").Add<Plate>(p => { p.Kind = kind; p.Colour = colour; });

    /// <summary>Shades from one colour to another, down or across.</summary>
    public static Gradient Gradient(this SceneObject o, SKColor from, SKColor to, bool across = false) =>
        New(o, "Gradient").Add<Gradient>(s =>
        {
            s.From = from;
            s.To = to;
            s.Across = across;
        });

    /// <summary>A line of good or bad news, with an icon and a lit bar in their colour.</summary>
    public static SceneObject ToastPlate(this SceneObject o, string text, bool isGood)
    {
        var colour = isGood ? Look.Good : Look.Bad;
        var toast = New(o, text).Height(72);
        toast.Add<Plate>(p => p.Colour = colour);
        toast.Add<RowLayout>(r => { r.Gap = 18; r.Padding = new(24, 0, 28, 0); });
        toast.Icon(isGood ? "check" : "warning", 32, colour);
        toast.Text(text, Font.Emphasis);
        return toast;
    }

    /// <summary>A light plate that explains a control, and shows its key.</summary>
    public static SceneObject TipPlate(this SceneObject o, string title, string text = "", Key key = Key.None)
    {
        var tip = New(o, title);
        tip.Add<TipBubble>();
        tip.Add<ColumnLayout>(c => { c.Gap = 8; c.Padding = new(22, 15, 22, 18); });
        var head = tip.Row(24);
        var name = head.Text(title, Font.Emphasis, Look.NearBlack);
        if (text != "")
            name.Grow();   // the key stands at the end of the wide plate

        if (key != Key.None)
            head.KeyCap(key).Colour = Look.NearBlack;

        if (text != "")
            tip.Paragraph(text, Look.TipText);

        return tip;
    }

    /// <summary>A place for a weapon or a booster: what kind it takes, its picture and its name.</summary>
    public static Button Slot(this SceneObject o, string icon, string name, Picture? picture = null)
    {
        var slot = o.EmptyButton(name == "" ? icon : name, ButtonKind.Tile);
        if (picture != null)
            New(slot.Owner, "Picture").Left(10).Top(14).Right(10).Bottom(48).Add<Image>(i => i.Picture = picture);

        slot.Owner.Icon(icon, 26, Look.SecondaryText).At(13, 13);
        slot.Owner.Text(name, new(20, Weight.SemiBold)).Left(16).Right(16).Bottom(10);
        return slot;
    }

    public static Button LockedSlot(this SceneObject o, string requirement)
    {
        var slot = o.EmptyButton(requirement, ButtonKind.Tile);
        slot.Usable = false;
        slot.Owner.Icon("lock", 34, Look.MutedText).Pivot(0.5f, 0.42f);
        slot.Owner.Text(requirement, Font.Small, Look.MutedText, Align.Centre).Left(8).Right(8).Bottom(10);
        return slot;
    }
}
