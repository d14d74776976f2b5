using SkiaSharp;

namespace Engine;

/// <summary>Four corners around an aimed target, or around the control that has the focus.</summary>
public sealed class Brackets : Graphic
{
    public SKColor Colour { get; set => Set(ref field, value); } = Look.Amber;
    public float Length { get; set => Set(ref field, value); } = 26;
    public float Thickness { get; set => Set(ref field, value); } = 4;
    public float Distance { get; set => Set(ref field, value); }

    /// <summary>Dark lines beneath, for the open view.</summary>
    public bool IsOutlined { get; set => Set(ref field, value); }

    /// <summary>Closes around a target while it is being locked.</summary>
    public Tween ShrinkOntoTarget(float seconds) =>
        new(Owner, seconds, t => Owner.LocalScale = new(1.6f - 0.6f * t)) { Curve = Ease.Linear };

    protected internal override float Bleed => Distance + Thickness + 2;
    protected internal override int LevelsDrawnOver => 1;

    protected internal override void Paint(Pen pen)
    {
        if (IsOutlined)
            pen.Brackets(pen.Bounds, SKColors.Black.Alpha(0.6f), Length + 2, Distance, Thickness + 4);

        pen.Brackets(pen.Bounds, Colour, Length, Distance, Thickness);
    }
}
