namespace Kestrova.World;

/// <summary>Lets a visitor of the gallery look around: W, A, S, D or the arrows, the wheel, and T for the thermal view.</summary>
sealed class Viewer : Component
{
    const float ScreensPerSecond = 0.6f;
    const float ZoomFactor = 1.1f;
    const float MinFieldOfView = 1.2f;
    const float MaxFieldOfView = 40;

    Camera camera = null!;

    protected override void OnCreated() => camera = Get<Camera>()!;

    protected override void OnFrame()
    {
        if (Keys.WasJustPressed(Key.T))
            camera.Thermal = !camera.Thermal;

        camera.FieldOfView = Math.Clamp(camera.FieldOfView * MathF.Pow(ZoomFactor, -Pointer.Wheel), MinFieldOfView, MaxFieldOfView);

        var aside = GetInput(Key.A, Key.Left) - GetInput(Key.D, Key.Right);
        var ahead = GetInput(Key.W, Key.Up) - GetInput(Key.S, Key.Down);
        var viewHeight = float.DegreesToRadians(camera.FieldOfView) * Position.Y * 1.5f;   // about the metres of land in the picture
        Position += (Vector3.Normalize(Owner.Forward with { Y = 0 }) * ahead + Owner.Left * aside)
            * viewHeight * ScreensPerSecond * Time.Delta;
    }

    static float GetInput(Key key, Key other) => Keys.IsHeld(key) || Keys.IsHeld(other) ? 1 : 0;
}
