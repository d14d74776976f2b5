namespace Kestrova;

[Templates]
partial class CanvasHUDMain
{
    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, hud => Build(hud));
    static readonly Template matchTemplate = new(RUDID_PanelManager.TemplateFolder + MatchHud.Name, hud => MatchHud.Build(Build(hud)));

    static CanvasHUDMain Build(SceneObject hud)
    {
        var main = hud.Add<CanvasHUDMain>();
        hud.Hud();
        var o = hud.Box("Panels").Fill();
        main.group = o.Add<CanvasGroup>();
        o.Box("Cracks").Fill().Add<CanvasHUDHealth>();
        main.unitBase = o.Box("Units").Fill();
        main.unitBase.Add<MarkCrowds>();
        main.reticleBase = o.Box("Reticle").Fill();
        main.reticleBase.Box("Cross").Add<Reticle>();

        // The panels fill these three, which close up around what a mission doesn't need.
        var dock = o.Row(10, Align.End).Left(Look.HudMargin).Right(250).Bottom(Look.HudMargin).Named("Dock");
        var side = o.Column(10, Align.Start).Left(Look.HudMargin).Bottom(186).Named("Side").Covers();
        var views = o.Column(10).Right(36).Top(118).Named("Views").Covers();

        var facts = o.Box("Facts").Fill();
        o.Box("Header").Fill().Add<CanvasHUDHeader>(header =>
        {
            header.Dock = dock;
            header.ViewColumn = views;
            header.InfoPanel = facts;
        });
        o.Box("Weapons").Fill().Add<CanvasHUDWeapons>(weapons => { weapons.Dock = dock; weapons.SideColumn = side; });
        main.canvasControls = o.Box("Controls").Fill().Add<CanvasHUDControls>(controls =>
            {
                controls.Dock = dock;
                controls.SideColumn = side;
                controls.ViewColumn = views;
            });
        var gizmos = o.Box("Gizmos").Fill().Add<CanvasHUDGizmos>().Owner;
        var radar = o.Box("Radar").Right(36).Bottom(Look.HudMargin).Size(192, 192).Covers().Add<HUDGizmoRadar>().Owner;
        o.Box("Frenzy").Fill().Add<CanvasHUDFrenzy>(frenzy => frenzy.SideColumn = side);
        main.canvasNotif = o.Box("Notices").Fill().Add<CanvasHUDNotifications>();
        AchievementIndicator.Build(o, 104);
        main.canvasEnd = o.Box("End").Fill().Hidden().Add<CanvasHUDEnd>();

        main.messagePanel = hud.Box("Words").Fill();
        main.missionAlert = main.messagePanel.Callout("Alert", Font.PanelTitle, Look.Amber).Top(AlertTop);
        main.radio = main.messagePanel.Callout("Radio", Font.Label).Bottom(292);
        main.radio.StartScale = 1;
        main.m_ZombieGrowls = o.AddSound("zombie_groan");
        main.extras = [dock, side, views, facts, gizmos, radar];
        o.Box("Lessons").Fill().Add<InGameFtueManager>();
        return main;
    }
}
