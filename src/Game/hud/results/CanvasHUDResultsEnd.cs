using SkiaSharp;

namespace Kestrova;

/// Says in two lines how the mission has ended, before the results.
public sealed class CanvasHUDResultsEnd : Component
{
    const float Reading = 4, PopIn = 0.15f, SlideOut = 0.25f, GlowHeight = 480;

    public Steps DelayedEndMission(MissionPayout payout)
    {
        Owner.Active = true;
        MessageManagerScript.CameraBlurEvent(true);
        var colour = payout.IsWon ? Look.Good : Look.Bad;
        var glow = Owner.Column(0).Left(0).Right(0).Named("Glow");
        glow.Shade(colour.Alpha(0), colour.Alpha(.14f)).Height(GlowHeight / 2);
        glow.Shade(colour.Alpha(.14f), colour.Alpha(0)).Height(GlowHeight / 2);
        var lines = Owner.Column(20, Align.Centre).Named("Lines");
        Show(lines, payout.IsWon ? "Mission_Completed" : "Mission_Failed", Font.Result, colour);
        if (ReasonOf(payout) is { Length: > 0 } reason)
            Show(lines, reason, Font.Name, Look.Text);
        MessageManagerScript.StopMusicEvent();
        yield return RealSeconds(Reading);
        Prefs.Set("MissionOutcome", $"{payout.End}");
        var way = new Vector3(-Game.Current.Canvases.Size.X, 0, 0);
        _ = new Tween(Owner, SlideOut, t => Owner.LocalPosition = way * t) { Curve = Ease.InOut, RealTime = true };
    }

    static void Show(SceneObject lines, string text, Font font, SKColor colour)
    {
        var line = lines.Text(text, font, colour, Align.Centre).Owner;
        _ = new Tween(line, PopIn, t => line.LocalScale = new(2 - t)) { RealTime = true };
    }

    /// A victory may have nothing to add.
    public static string ReasonOf(MissionPayout payout)
    {
        var (mission, end) = (payout.Mission, payout.End);
        if (mission?.winMessageKey is { Length: > 0 } victory && payout.IsWon)
            return victory;
        if (end == MissionState.Completed)
            return "";
        var manager = MissionManagerScript.Instance;
        return payout.IsWon ? KeyOf(mission, end)
            : new[] { manager?.GetKeyIfmissionIsFailForNotCollectingResource(), manager?.GetMissionFailMessgeKey(end) }
                .FirstOrDefault(key => !string.IsNullOrEmpty(key)) ?? KeyOf(mission, end);
    }

    /// Who was to be stopped gets away; who attacks breaks through.
    public static string KeyOf(MissionStaticData? mission, MissionState end) =>
        MissionManagerScript.GetMissionStateLocalizationKey(end)
        + (end == MissionState.Failed_EnemyAtPoint && mission?.type == missionType.Strike ? "_Strike" : "");
}
