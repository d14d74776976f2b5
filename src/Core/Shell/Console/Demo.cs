namespace Kestrova;

/// <summary>Nothing in the game uses this. For developers: tells the log what stands in the middle of the picture.</summary>
public sealed class Demo : Component
{
    const float Radius = 3;
    const float MaxDistance = 2500;

    protected override void OnFrame()
    {
        if (Game.Current.Drawing.Cameras.FirstOrDefault() is not { } camera)
            return;

        var (origin, direction) = camera.ToRay(new(Screen.Width / 2, Screen.Height / 2));
        if (Physics.SphereCast(origin, Radius, direction, out var hit, MaxDistance))
            Game.Current.Log.Note(hit.Object.Name);
    }
}
