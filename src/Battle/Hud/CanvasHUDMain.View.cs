/*
 * Builds the object tree of a mission's HUD and registers it as two templates, one plain and one
 * for matches. Build puts CanvasHUDMain on the root, makes the shared containers, hands them to
 * the header, weapons, controls and frenzy parts, and stores in the main component what its other
 * methods use. The containers must therefore be made before the parts that receive them.
 */
namespace Kestrova;

[InitializedAtStart]
partial class CanvasHUDMain
{
    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, hud => Build(hud));
    /// <summary>
    /// A match gets the whole ordinary HUD first, and MatchHud.Build then works on it, so a change
    /// in Build reaches both.
    /// </summary>
    static readonly Template matchTemplate = new(RUDID_PanelManager.TemplateFolder + MatchHud.Name, hud => MatchHud.Build(Build(hud)));

    static CanvasHUDMain Build(SceneObject hud)
    {
        var main = hud.Add<CanvasHUDMain>();
        hud.OverlayCanvas();
        var panels = hud.Box("Panels").Fill();
        // The group sits on the panels and not on the root, so its alpha of 0 in a pause or 0.05
        // in the intro doesn't reach the words, which a pause switches off separately.
        main.group = panels.Add<CanvasGroup>();
        panels.Box("Cracks").Fill().Add<CanvasHUDHealth>();
        main.unitBase = panels.Box("Units").Fill();
        main.unitBase.Add<MarkGrouping>();
        main.reticleBase = panels.Box("Reticle").Fill();
        main.reticleBase.Box("Cross").Add<Reticle>();

        // The parts of the HUD fill these three, which close up around what a mission doesn't need.
        var dock = panels.Row(10, Align.End).Left(Look.HudMargin).Right(250).Bottom(Look.HudMargin).Named("Dock");
        var sideColumn = panels.Column(10, Align.Start).Left(Look.HudMargin).Bottom(186).Named("Side").KeepUnitMarksAway();
        var cameraButtonColumn = panels.Column(10).Right(36).Top(118).Named("Views").KeepUnitMarksAway();

        // The name is part of a path: AlertTop looks for Facts/Objectives below the panels, and
        // under another name alerts would fall back to MinAlertTop.
        var infoPanel = panels.Box("Facts").Fill();
        panels.Box("Header").Fill().Add<CanvasHUDHeader>(header =>
        {
            header.Dock = dock;
            header.CameraButtonColumn = cameraButtonColumn;
            header.InfoPanel = infoPanel;
        });
        panels.Box("Weapons").Fill().Add<CanvasHUDWeapons>(weapons =>
        {
            weapons.Dock = dock;
            weapons.SideColumn = sideColumn;
        });
        main.canvasControls = panels.Box("Controls").Fill().Add<CanvasHUDControls>(controls =>
        {
            controls.Dock = dock;
            controls.SideColumn = sideColumn;
            controls.CameraButtonColumn = cameraButtonColumn;
        });

        var instruments = panels.Box("Gizmos").Fill().Add<CanvasHUDGizmos>().Owner;
        var radar = panels.Box("Radar").Right(36).Bottom(Look.HudMargin).Size(192, 192).KeepUnitMarksAway().Add<HUDGizmoRadar>().Owner;
        panels.Box("Frenzy").Fill().Add<CanvasHUDFrenzy>(frenzy => frenzy.SideColumn = sideColumn);
        main.canvasNotif = panels.Box("Notices").Fill().Add<CanvasHUDNotifications>();
        AchievementIndicator.Build(panels, 104);
        main.canvasEnd = panels.Box("End").Fill().Hidden().Add<CanvasHUDEnd>();

        main.messagePanel = hud.Box("Words").Fill();
        main.missionAlert = main.messagePanel.Callout("Alert", Font.PanelTitle, Look.Amber).Top(MinAlertTop);
        main.radio = main.messagePanel.Callout("Radio", Font.Label).Bottom(292);
        // At 1 the settling tween has no distance to cover, so these words don't shrink into place
        // as alerts do from 1.5.
        main.radio.StartScale = 1;
        main.m_ZombieGrowls = panels.AddSound("zombie_groan");
        main.partsHiddenUntilFirstShot = [dock, sideColumn, cameraButtonColumn, infoPanel, instruments, radar];
        panels.Box("Lessons").Fill().Add<InGameFtueManager>();
        return main;
    }
}
