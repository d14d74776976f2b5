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

    /// <summary>The side that it looks from, in degrees: 0 is the south, 90 the east. Against the light, shadows show who moves.</summary>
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
    public float LostZoom;

    /// <summary>How long the last look takes; a little over two seconds unless there is more to see.</summary>
    public float? EndSeconds;
}
