namespace Kestrova;

/// <summary>Shows where a siren is while a shot can wake it.</summary>
[InitializedAtStart]
public sealed class SirenMark : Component
{
    /// <summary>Metres from the foot of a siren to its mark.</summary>
    const float MarkHeight = 10;

    public static readonly Template Template = new("HUD/SirenMark", o =>
    {
        var mark = o.Add<UnitMark>(m =>
        {
            m.Side = UnitSide.Friend;
            m.Icon = "sound";
            m.Colour = Look.Lilac;
            m.Radius = 18;
        });
        o.Add<SirenMark>(m => m.mark = mark);
        o.Add<ParentToHudScript>(p => p.type = ParentToHudScript.eHUDParentType.UNIT);
    });

    UnitMark mark = null!;

    public Siren? Siren { get => field.NullIfDestroyed(); set; }

    protected override void OnAfterFrame()
    {
        mark.On = Siren is { IsReady: true } && CanvasHUDMain.PlayerCamera != null;
        if (!mark.On)
            return;

        var isInView = mark.StandOver(CanvasHUDMain.PlayerCamera!, Siren!.Position + new Vector3(0, MarkHeight, 0));
        if (!isInView)
            mark.Rect.FixedWindowPosition = CanvasHUDMain.Instance?.GetUncoveredPoint(mark.Rect.FixedWindowPosition!.Value);
    }
}
