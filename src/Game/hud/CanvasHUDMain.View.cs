namespace Kestrova;

[Templates]
partial class CanvasHUDMain
{
    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var it = o.Add<CanvasHUDMain>();
        o.Hud();
        it.group = o.Add<CanvasGroup>();
        o.Shade(Look.Void.Alpha(.45f), Look.Void.Alpha(0)).Left(0).Right(0).Top(0).Height(150);
        o.Shade(Look.Void.Alpha(0), Look.Void.Alpha(.55f)).Left(0).Right(0).Bottom(0).Height(200);
        o.Box("Cracks").Fill().Add<CanvasHUDHealth>();
        it.unitBase = o.Box("Units").Fill();
        it.reticleBase = o.Box("Reticle").Fill();
        it.reticleBase.Box("Cross").Add<Reticle>();

        o.Box("Header").Fill().Add<CanvasHUDHeader>();
        o.Box("Weapons").Fill().Add<CanvasHUDWeapons>();
        it.canvasControls = o.Box("Controls").Fill().Add<CanvasHUDControls>();
        o.Box("Gizmos").Fill().Add<CanvasHUDGizmos>();
        o.Box("Radar").Right(34).Bottom(40).Size(192, 192).Add<HUDGizmoRadar>();
        o.Box("Frenzy").Fill().Add<CanvasHUDFrenzy>();
        it.canvasNotif = o.Box("Notices").Fill().Add<CanvasHUDNotifications>();
        it.canvasEnd = o.Box("End").Fill().Hidden().Add<CanvasHUDEnd>();
        it.missionAlert = o.Callout("Alert", new(38, Weight.SemiBold)).Top(240);
        it.m_ZombieGrowls = o.Voice("zombie_groan");
    });
}
