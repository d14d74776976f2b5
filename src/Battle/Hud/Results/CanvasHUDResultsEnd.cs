using SkiaSharp;

namespace Kestrova;

/// <summary>Says in two lines how the mission has ended, before the results.</summary>
public sealed class CanvasHUDResultsEnd : Component
{
    const float ReadingTime = 4;
    const float PopInTime = 0.15f;
    const float SlideOutTime = 0.25f;
    const float BandHeight = 280;

    /// <summary>Shows victory or defeat, and the reason, for a few seconds. The mission has ended before.</summary>
    public Steps DelayedEndMission(MissionResult result)
    {
        Owner.Active = true;
        MessageManagerScript.CameraBlurEvent(true);
        var colour = result.IsWon ? Look.Good : Look.Bad;
        var band = Owner.Box("Band").Left(0).Right(0).Height(BandHeight);
        band.Plate(PlateKind.Plain, Look.NearBlack.Alpha(0.6f)).Fill();
        band.Gradient(colour.Alpha(0), colour.Alpha(0.16f)).Named("Glow").Fill();
        band.Plate(PlateKind.Plain, colour).Left(0).Right(0).Bottom(0).Height(4);
        var lines = band.Column(8, Align.Centre).Named("Lines");
        Show(lines, result.IsWon ? "Mission_Completed" : "Mission_Failed", Font.Huge, colour);
        if (ReasonOf(result) is { Length: > 0 } reason)
            Show(lines, reason, new(34, Weight.Medium), Look.PrimaryText);

        yield return RealSeconds(ReadingTime);
        Prefs.Set("MissionOutcome", $"{result.End}");
        var offset = new Vector3(-Game.Current.Canvases.Size.X, 0, 0);
        _ = new Tween(Owner, SlideOutTime, t => Owner.LocalPosition = offset * t) { Curve = Ease.InOut, RealTime = true };
    }

    static void Show(SceneObject lines, string text, Font font, SKColor colour)
    {
        var line = lines.Text(text, font, colour, Align.Centre).Owner;
        line.LocalScale = new(2);
        _ = new Tween(line, PopInTime, t => line.LocalScale = new(2 - t)) { RealTime = true };
    }

    /// <summary>Finds the key of the reason; empty for a victory without one. Nobody is told that all is well when allies have died.</summary>
    public static string ReasonOf(MissionResult result)
    {
        var mission = result.Mission;
        var end = result.End;
        if (mission?.winMessageKey is { Length: > 0 } victory && result.IsWon)
            return StatManagerScript.GetStat("AlliesKilled") > 0 ? "" : victory;

        if (end == MissionState.Completed)
            return "";

        if (result.IsWon)
            return GetOutcomeKey(mission, end);

        var manager = MissionManagerScript.Instance;
        string?[] reasons = [manager?.GetKeyIfmissionIsFailForNotCollectingResource(), manager?.GetMissionFailMessgeKey(end)];
        return Array.Find(reasons, key => !string.IsNullOrEmpty(key)) ?? GetOutcomeKey(mission, end);
    }

    /// <summary>
    /// Finds the key of the outcome, for missions that don't say more themselves. Enemies at their goal have got away in a strike, and
    /// have broken through elsewhere.
    /// </summary>
    public static string GetOutcomeKey(MissionStaticData? mission, MissionState end) =>
        MissionManagerScript.GetMissionStateLocalizationKey(end)
        + (end == MissionState.Failed_EnemyAtPoint && mission?.type == missionType.Strike ? "_Strike" : "");
}
