namespace Kestrova;

/// <summary>Where the camera looks when the player doesn't steer it. Zooms are fields of view in degrees; 0 keeps the present one.</summary>
public sealed class PlannedCamera
{
    public sealed class Stop
    {
        public MapSpots At = MapSpots.Middle;

        /// <summary>Seconds that the camera stays.</summary>
        public float Wait = 1;
    }

    public sealed class Look
    {
        public CutSceneID Scene = CutSceneID.None;
        public MapSpots At = MapSpots.Middle;
        public float Zoom;
        public float Seconds = 3;
    }

    /// <summary>The side from which the camera looks, in degrees: 0 is the south, 90 the east.</summary>
    public float From;

    public List<Stop> Intro = [];
    public float IntroZoom;

    /// <summary>Where play begins; the middle unless said.</summary>
    public MapSpots? Start;

    public List<Look> CutScenes = [];

    public CameraPostionOnMissionEnd Won = CameraPostionOnMissionEnd.LastEnemyKillLocation;
    public CameraPostionOnMissionEnd Lost = CameraPostionOnMissionEnd.None;

    /// <summary>Where the camera looks at the end, if that is a fixed place.</summary>
    public MapSpots? End;
    public float EndZoom = 2;

    /// <summary>Replaces <see cref="EndZoom"/> after a defeat.</summary>
    public float LostZoom;

    /// <summary>Seconds from the mission's end until the results; null for <see cref="MissionManagerScript.ResultsDelay"/>.</summary>
    public float? EndSeconds;
}
