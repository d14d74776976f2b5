namespace Kestrova.World;

/// <summary>Carries a newsreel's camera from one shot to the next, without haste.</summary>
sealed class CameraFlight : Component
{
    public CameraShot[] Shots = [];

    Camera camera = null!;

    public static Camera Along(params CameraShot[] shots)
    {
        var eye = new SceneObject("Camera");
        var camera = eye.Add<Camera>(c => c.Effects = PictureEffects.None);
        eye.Add<CameraFlight>(f => { f.camera = camera; f.Shots = shots; }).PlaceCamera();
        return camera;
    }

    protected override void OnFrame() => PlaceCamera();

    void PlaceCamera()
    {
        if (Shots.Length == 0)
            return;

        var shot = GetCurrentShot();
        Position = shot.Eye;
        Owner.LookAt(shot.Aim);
        camera.FieldOfView = shot.FieldOfView;
    }

    CameraShot GetCurrentShot()
    {
        var next = Array.FindIndex(Shots, shot => shot.Time > Time.Now);
        if (next < 0)
            return Shots[^1];

        if (next == 0)
            return Shots[0];

        var previous = Shots[next - 1];
        return previous.Towards(Shots[next], Ease.InOut((Time.Now - previous.Time) / (Shots[next].Time - previous.Time)));
    }
}
