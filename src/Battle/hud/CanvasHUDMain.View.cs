namespace Kestrova;

[Templates]
partial class CanvasHUDMain
{
    static readonly Template view = new(RUDID_PanelManager.Templates + Name, hud => Build(hud));
    static readonly Template ofMatch = new(RUDID_PanelManager.Templates + MatchHud.Name, hud => MatchHud.Build(Build(hud)));

    static CanvasHUDMain Build(SceneObject hud)
    {
        var it = hud.Add<CanvasHUDMain>();
        hud.Hud();
        var o = hud.Box("Panels").Fill();
        it.group = o.Add<CanvasGroup>();
        o.Box("Cracks").Fill().Add<CanvasHUDHealth>();
        it.unitBase = o.Box("Units").Fill();
        it.unitBase.Add<MarkCrowds>();
        it.reticleBase = o.Box("Reticle").Fill();
        it.reticleBase.Box("Cross").Add<Reticle>();

        // The panels fill these three, which close up around what a mission doesn't need.
        var dock = o.Row(10, Align.End).Left(Look.HudMargin).Right(250).Bottom(Look.HudMargin).Named("Dock");
        var side = o.Column(10, Align.Start).Left(Look.HudMargin).Bottom(186).Named("Side").Covers();
        var views = o.Column(10).Right(36).Top(118).Named("Views").Covers();

        var facts = o.Box("Facts").Fill();
        o.Box("Header").Fill().Add<CanvasHUDHeader>(header => { header.Dock = dock; header.Views = views; header.Facts = facts; });
        o.Box("Weapons").Fill().Add<CanvasHUDWeapons>(weapons => { weapons.Dock = dock; weapons.Side = side; });
        it.canvasControls = o.Box("Controls").Fill().Add<CanvasHUDControls>(controls =>
            { controls.Dock = dock; controls.Side = side; controls.Views = views; });
        var gizmos = o.Box("Gizmos").Fill().Add<CanvasHUDGizmos>().Owner;
        var radar = o.Box("Radar").Right(36).Bottom(Look.HudMargin).Size(192, 192).Covers().Add<HUDGizmoRadar>().Owner;
        o.Box("Frenzy").Fill().Add<CanvasHUDFrenzy>(frenzy => frenzy.Side = side);
        it.canvasNotif = o.Box("Notices").Fill().Add<CanvasHUDNotifications>();
        AchievementIndicator.Build(o, 104);
        it.canvasEnd = o.Box("End").Fill().Hidden().Add<CanvasHUDEnd>();

        it.words = hud.Box("Words").Fill();
        it.missionAlert = it.words.Callout("Alert", Font.PanelTitle, Look.Amber).Top(AlertTop);
        it.radio = it.words.Callout("Radio", Font.Label).Bottom(292);
        it.radio.Large = 1;
        it.m_ZombieGrowls = o.Voice("zombie_groan");
        it.extras = [dock, side, views, facts, gizmos, radar];
        o.Box("Lessons").Fill().Add<InGameFtueManager>();
        return it;
    }
}
