namespace Engine;

/// <summary>Two letters of a country on a small plate.</summary>
public sealed class CountryCode : Graphic, ISized
{
    public string Code { get; set => Set(ref field, value); } = "";

    Vector2 ISized.Measure(float width) => new(40, 28);

    protected internal override void Paint(Pen pen)
    {
        pen.Box(pen.Bounds, Look.Control, 3);
        pen.Text(Code, pen.Size.X / 2, pen.Size.Y / 2, new(20, Weight.SemiBold), Look.SecondaryText, 0.5f, pen.Size.X - 4);
    }
}
