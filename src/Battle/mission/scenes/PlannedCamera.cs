namespace Kestrova;

/// Where the camera looks when the player doesn't steer it. Zooms are degrees of the lens; 0 leaves it.
public sealed class PlannedCamera
{
    public sealed class Stop
    {
        public Where At = Where.Middle;

        /// Seconds that the camera stays.
        public float Wait = 1;
    }

    public sealed class Look
    {
        public CutSceneID Scene = CutSceneID.None;
        public Where At = Where.Middle;
        public float Zoom, Seconds = 3;
    }

    /// The side that it looks from, in degrees: 0 is the south, 90 the east. Against the light, shadows show who moves.
    public float From;

    public List<Stop> Intro = [];
    public float IntroZoom;

    /// Where play begins; the middle unless said.
    public Where? Start;

    public List<Look> CutScenes = [];

    public CameraPostionOnMissionEnd Won = CameraPostionOnMissionEnd.LastEnemyKillLocation, Lost = CameraPostionOnMissionEnd.None;

    /// Where the camera looks at the end, if that is a fixed place.
    public Where? End;
    public float EndZoom = 2, LostZoom;

    /// How long the last look takes; a little over two seconds unless there is more to see.
    public float? EndSeconds;
}
