namespace Kestrova;

/// <summary>Nothing in the game uses this. Turns its object, and the way that it flies, in any direction. The speed stays.</summary>
public sealed class RandomInitialRotationScript : Component
{
    protected override void OnEnabled()
    {
        Owner.Rotation = Turn.RandomRotation(Game.Current.Random);
        if (Get<Body>() is { } body)
            body.Velocity = Owner.Forward * body.Velocity.Length();
    }
}
