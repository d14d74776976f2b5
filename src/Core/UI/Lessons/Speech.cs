namespace Kestrova;

/// <summary>Where a plate stands, seen from the control that it explains.</summary>
public enum PlateSide { Above, Below, Left, Right, Middle }

/// <summary>A member of the crew explains why a control is lit. The plate stays beside the control, inside the margins.</summary>
public sealed class Speech : Component
{
    const float Width = 580;
    const float ArrowSize = 60;
    const float PlateDistance = 20;
    const float ArrowTipLength = 28;

    /// <summary>The direction from the lit control to the plate.</summary>
    Vector2 Direction => side switch
    {
        PlateSide.Above => -Vector2.UnitY,
        PlateSide.Below => Vector2.UnitY,
        PlateSide.Left => -Vector2.UnitX,
        _ => Vector2.UnitX,
    };

    Spotlight spotlight = null!;
    PlateSide side;
    bool hasArrow;
    TipBubble bubble = null!;
    Rectangle plate = null!;
    Rectangle arrow = null!;
    SceneObject answers = null!;

    /// <summary>The key, beside the arrow.</summary>
    Rectangle? keyCap;

    /// <summary><paramref name="key"/> is named where the control itself shows none.</summary>
    public static Speech Show(Spotlight spotlight, CrewMember speaker, string sentence, PlateSide side, bool hasArrow, Key key = Key.None) =>
        spotlight.Owner.Box("Speech").Fill().Add<Speech>(speech =>
        {
            speech.Owner.Add<Canvas>(c => c.Order = Spotlight.Order + 2);   // the keyboard comes to the lit control first
            speech.spotlight = spotlight;
            speech.side = side;
            speech.hasArrow = hasArrow;
            speech.Build(speaker, sentence, key);
        });

    void Build(CrewMember speaker, string sentence, Key key)
    {
        var o = Owner.Box(speaker.Name).At(0, 0).Width(Width);
        bubble = o.Add<TipBubble>(b => b.HasPoint = hasArrow && side is PlateSide.Above or PlateSide.Below);
        o.Add<RowLayout>(r => { r.Gap = 22; r.Padding = new(22, 20, 26, 10); });
        plate = o.Get<Rectangle>()!;
        plate.Resized = Place;   // in time for the plate's first picture
        o.Emblem(speaker.Icon, speaker.ColourIndex, size: 88);
        var words = o.Column(2).Grow();
        words.Text($"Label_{speaker.Name}", Font.Small with { Weight = Weight.SemiBold }, Look.TipText);
        words.Paragraph(sentence, Look.NearBlack).Font = new(26, Weight.Medium);
        answers = words.Row(12).Height(48);
        answers.FlexibleSpace();

        arrow = Owner.Icon("back", ArrowSize, Look.Amber).At(0, 0).Rect;   // it points to the left
        arrow.Owner.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(Direction.Y, Direction.X));
        arrow.Owner.Active = hasArrow;
        if (key == Key.None)
            return;

        var keyRow = Owner.Row().At(0, 0).Pad(4, 2);
        keyRow.Add<Plate>(p => { p.Kind = PlateKind.Plain; p.Colour = Look.NearBlack; });
        keyRow.KeyCap(key).Colour = Look.Amber;
        keyCap = keyRow.Get<Rectangle>();
    }

    /// <summary>Adds the amber button that ends a step without a task.</summary>
    public void AddConfirmButton(string label, Action onClick) =>
        answers.Height(78).Button(label, kind: ButtonKind.Main, key: Key.Enter).Clicked = onClick;

    /// <summary>Adds a plain button at the plate's end, such as Skip.</summary>
    public void AddPlainButton(string label, Key key, Action onClick)
    {
        var button = answers.EmptyButton(label, ButtonKind.Bare);
        button.Key = key;
        button.Clicked = onClick;
        button.Owner.Add<RowLayout>(row => row.Gap = 12);
        button.Owner.Text(label, Font.Label, Look.TipText);
        button.Owner.KeyCap(key).Colour = Look.TipText;
    }

    protected override void OnFrame() => Place();

    void Place()
    {
        var canvasSize = Owner.Get<Rectangle>()!.Size;
        var size = plate.Size;
        if (canvasSize.X == 0 || size.Y == 0)
            return;   // not laid out yet

        var middle = (spotlight.TopLeft + spotlight.BottomRight) / 2;
        var half = (spotlight.BottomRight - spotlight.TopLeft) / 2;
        if (side == PlateSide.Middle)
        {
            Put(plate, canvasSize / 2, canvasSize);
            return;
        }

        var edge = middle + Direction * half;
        var arrowCentre = edge + Direction * (PlateDistance + ArrowSize) / 2;
        Put(arrow, arrowCentre, canvasSize);
        if (keyCap != null)
            Put(keyCap, arrowCentre + new Vector2(MathF.Abs(Direction.Y), -MathF.Abs(Direction.X)) * ArrowSize, canvasSize);

        var distance = hasArrow ? PlateDistance / 2 + ArrowSize + ArrowTipLength : PlateDistance;
        Put(plate, edge + Direction * (new Vector2(distance) + size / 2), canvasSize);
        bubble.PointX = middle.X - plate.Left!.Value;
        bubble.IsBelow = side == PlateSide.Below;
    }

    /// <summary>Puts the middle of <paramref name="rectangle"/> there, but keeps all of it inside the margins.</summary>
    static void Put(Rectangle rectangle, Vector2 middle, Vector2 canvasSize)
    {
        var margin = new Vector2(Look.Margin);
        var corner = middle - rectangle.Size / 2;
        corner = Vector2.Clamp(corner, margin, Vector2.Max(margin, canvasSize - margin - rectangle.Size));
        rectangle.Left = corner.X;
        rectangle.Top = corner.Y;
    }
}
