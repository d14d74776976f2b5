/*
 * Flips a flag on each click, calls Changed, and lets the painted knob slide after the flag over
 * several frames.
 */
namespace Engine;

/// <summary>A switch.</summary>
public sealed class Toggle : Control, ISized
{
    /// <summary>
    /// Where the knob is painted, from 0 for off to 1 for on; it trails behind IsOn.
    /// </summary>
    float shown;

    /// <summary>Called when the player switches it.</summary>
    public Action<bool>? Changed;

    public bool IsOn { get; set => Set(ref field, value); }

    protected override void OnClick()
    {
        IsOn = !IsOn;
        Changed?.Invoke(IsOn);
    }

    Vector2 ISized.Measure(float width) => new(76, 36);

    /// <summary>
    /// Begins at its goal, so a switch that is already on doesn't slide at first.
    /// </summary>
    protected internal override void OnStarted() => shown = IsOn ? 1 : 0;

    protected internal override void OnFrame()
    {
        base.OnFrame();
        var goal = IsOn ? 1 : 0;
        if (shown == goal)
            return;

        // The clamp lands exactly on 0 or 1, which lets the comparison above end the repainting.
        shown = Math.Clamp(shown + (IsOn ? 1 : -1) * Time.RealDelta / Look.HoverTime, 0, 1);
        Repaint();
    }

    protected internal override void Paint(Pen pen)
    {
        var bounds = pen.Bounds;
        pen.Box(bounds, Look.Mix(Look.NearBlack, Look.Mix(Look.Panel, Look.Amber, 0.35f), shown));
        pen.Frame(bounds, Look.Mix(Look.Mix(Look.Line, Look.SecondaryText, HoverShare), Look.Amber, shown));
        // Runs from 4 to 40; with the knob's 32 that leaves 4 free at either end of the natural
        // width of 76.
        var x = 4 + 36 * shown;
        var knob = Pen.Rect(pen.IsMirrored ? bounds.Width - x - 32 : x, bounds.MidY - 14, 32, 28);
        pen.Box(knob, Look.Mix(Look.MutedText, Look.Amber, shown), 3);
        pen.Icon(IsOn ? "check" : "minus", knob.MidX, knob.MidY, 18, IsOn ? Look.Ink : Look.NearBlack, 3);
    }
}
