namespace Kestrova;

/// Sends its object in any direction, as fast as it was.
public sealed class RandomInitialRotationScript : Component
{
    protected override void OnEnabled()
    {
        Owner.Rotation = Turn.Any(Game.Current.Random);
        if (Get<Body>() is { } body)
            body.Velocity = Owner.Forward * body.Velocity.Length();
    }
}
