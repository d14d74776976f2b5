/*
 * Covers the screen with a black plate whose group a tween fades in from the moment the panel is
 * created; the tween's completion then calls MissionLeave.Quit.
 */
namespace Kestrova;

/// <summary>Ends a match: the picture turns black, and the menu opens.</summary>
[InitializedAtStart]
public sealed class D_Panel_HUDFadeToBlack : Q_Panel
{
    const float FadeTime = 1;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + "FadeToBlackScreen_UGUI", o =>
    {
        o.Add<D_Panel_HUDFadeToBlack>();
        o.OverlayCanvas(order: 500);
        o.Add<CanvasGroup>();
        o.Plate(PlateKind.Plain, SkiaSharp.SKColors.Black).Fill();
    });

    protected override void OnCreated()
    {
        base.OnCreated();
        PoolManagerScript.DestroyCopies();

        var group = Get<CanvasGroup>()!;
        // Runs in real time, since Quit depends on this tween ending.
        _ = new Tween(this, FadeTime, t => group.Alpha = t) { RealTime = true, Completed = MissionLeave.Quit };
    }
}
