namespace Kestrova.World;

/// <summary>Keeps its object on the land that the first camera looks at.</summary>
public sealed class ViewFollower : Component
{
    protected override void OnAfterFrame()
    {
        if (Game.Current.Drawing is not { Cameras: [var camera, ..], Ground: { } ground })
            return;

        var from = camera.Position;
        var along = camera.Owner.Forward;
        var point = from;
        for (var step = 0; step < 4 && along.Y < -0.05f; step++)   // each step comes closer to the land, whose height differs
            point = from + along * ((from.Y - ground.HeightAt(point.X, point.Z)) / -along.Y);

        Position = point;
    }
}
