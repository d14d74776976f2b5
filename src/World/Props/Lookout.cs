namespace Kestrova.World;

/// <summary>A marine who has climbed on whatever stands there, and may only watch.</summary>
public sealed class Lookout : Component
{
    const float Highest = 30;

    protected override void OnStarted()
    {
        if (Physics.Ray(Position + new Vector3(0, Highest, 0), -Vector3.UnitY, out var roof, Highest, Layers.Mask("Building")))
            Position = roof.Point;
    }
}
