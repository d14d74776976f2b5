namespace Kestrova.World;

/// <summary>Lets a visitor of the gallery look around: W, A, S, D or the arrows, the wheel, and T for the thermal view.</summary>
sealed class Viewer : Component
{
    const float ScreensPerSecond = 0.6f;
    const float Closer = 1.1f;
    const float Closest = 1.2f;
    const float Farthest = 40;

    Camera camera = null!;

    protected override void OnCreated() => camera = Get<Camera>()!;

    protected override void OnFrame()
    {
        if (Keys.Pressed(Key.T))
            camera.Thermal = !camera.Thermal;

        camera.FieldOfView = Math.Clamp(camera.FieldOfView * MathF.Pow(Closer, -Pointer.Wheel), Closest, Farthest);

        var aside = Wanted(Key.A, Key.Left) - Wanted(Key.D, Key.Right);
        var ahead = Wanted(Key.W, Key.Up) - Wanted(Key.S, Key.Down);
        var screen = camera.FieldOfView * MathF.PI / 180 * Position.Y * 1.5f;
        Position += (Vector3.Normalize(Owner.Forward with { Y = 0 }) * ahead + Owner.Right * aside)
            * screen * ScreensPerSecond * Time.Delta;
    }

    static float Wanted(Key one, Key other) => Keys.Held(one) || Keys.Held(other) ? 1 : 0;
}
