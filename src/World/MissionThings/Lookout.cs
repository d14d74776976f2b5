namespace Kestrova.World;

/// <summary>A marine who has climbed on whatever stands there, and may only watch.</summary>
public sealed class Lookout : Component
{
    const float MaxHeight = 30;

    protected override void OnStarted()
    {
        if (Physics.Raycast(Position + new Vector3(0, MaxHeight, 0), -Vector3.UnitY, out var roof, MaxHeight, Layers.Mask("Building")))
            Position = roof.Point;
    }
}
