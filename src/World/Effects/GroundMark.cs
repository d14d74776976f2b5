namespace Kestrova.World;

/// Burns a crater into the ground where its object appears. It stays when the object goes.
public sealed class GroundMark : Component
{
    public float Radius = 3.5f;

    protected override void OnEnabled()
    {
        if (Game.Current.Drawing.Ground is { } ground && ground.HeightAt(Position.X, Position.Z) > ground.Water)
            ground.Crater(Position, Radius, yaw: Game.Current.Random.NextSingle() * 360);
    }
}
