namespace Kestrova;

/// <summary>A panel that slides in from the left, and out again. While it moves, <see cref="Show"/> and <see cref="Hide"/> do nothing.</summary>
public sealed class Panel : Component
{
    static readonly Vector3 offscreen = new(-3000, 0, 0);

    public bool transitioning { get; private set; }

    public void Show()
    {
        if (transitioning)
            return;

        Owner.Active = true;
        Slide(offscreen, Vector3.Zero, () => { });
    }

    public void Hide()
    {
        if (!transitioning)
            Slide(Vector3.Zero, offscreen, () => Owner.Active = false);
    }

    void Slide(Vector3 from, Vector3 to, Action then)
    {
        var home = Owner.LocalPosition;
        transitioning = true;
        Owner.LocalPosition = home + from;
        _ = new Tween(Owner, Look.CarouselTime, t => Owner.LocalPosition = home + Vector3.Lerp(from, to, t))
        {
            Curve = Motion.Settle, RealTime = true, Completed = () =>
            {
                Owner.LocalPosition = home;
                transitioning = false;
                then();
            },
        };
    }
}
