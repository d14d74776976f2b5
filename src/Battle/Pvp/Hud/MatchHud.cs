namespace Kestrova;

/// <summary>What a match adds to the HUD of a mission: who leads, and the current challenge, in the place where other missions list their objectives.</summary>
static class MatchHud
{
    public const string Name = "HUDMainMenuPanel_PVP";

    public static void Build(CanvasHUDMain hud)
    {
        var panel = hud.reticleBase.Parent!.Box("HUD_PVPPanel").Fill();
        var standings = panel.Glass("Standings").At(Look.HudMargin, 32).Width(428).Pad(0, 6).KeepUnitMarksAway();
        standings.Add<Pvp_PlayerStats>();
        var challenge = panel.Box("Challenge").Top(104).Size(560, 66).KeepUnitMarksAway();
        challenge.Add<PvpChallengeIndicator>(indicator => indicator.WeaponAmmoCountObj = hud.FindPart("Dock"));
        panel.Add<ControlIngamePvpAnimation>(animation => animation.AllTween = [CreateFadeIn(challenge, 0), CreateFadeIn(standings, Look.PanelInInterval)]);
    }

    static Tween CreateFadeIn(SceneObject plate, float delay)
    {
        var group = plate.Add<CanvasGroup>(it => it.Alpha = 0);
        return new(plate, Look.PanelInTime, t => group.Alpha = t) { Delay = delay, IsPaused = true };
    }
}
