namespace Kestrova.World;

/// <summary>Keeps its object on the land that the first camera looks at.</summary>
public sealed class InView : Component
{
    protected override void OnAfterFrame()
    {
        if (Game.Current.Drawing is not { Cameras: [var camera, ..], Ground: { } ground })
            return;

        var from = camera.Position;
        var along = camera.Owner.Forward;
        var at = from;
        for (var step = 0; step < 4 && along.Y < -0.05f; step++)
            at = from + along * ((from.Y - ground.HeightAt(at.X, at.Z)) / -along.Y);

        Position = at;
    }
}
