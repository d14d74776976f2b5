namespace Kestrova.World;

/// Who searches in the dark has a light in his hand, and gives himself away with it.
public sealed class Torch : Effect
{
    /// One of so many carries one, and how far it reaches, in metres.
    const int Carriers = 3;
    const float Reach = 5.5f;

    static readonly Vector3 yellow = new(1, .82f, .52f);

    protected override void OnEnabled()
    {
        Waits = !Headlights.IsNight || Game.Current.Random.Next(Carriers) > 0;
        base.OnEnabled();
    }

    [Message] void OnUnitDeath() => Clear();

    public override void Draw(Particles to, float age)
    {
        var (ahead, ground) = (Owner.Forward, Game.Current.Drawing.Ground);
        to.Glow(Place + ahead * .5f + Vector3.UnitY * 1.3f, 0.8f, yellow, 1);
        for (var share = .5f; share <= 1; share += .5f)   // wider the farther it falls
            to.Glow(ground?.On(Place.X + ahead.X * Reach * share, Place.Z + ahead.Z * Reach * share, .2f) ?? Place,
                3.6f * share, yellow, .45f, heat: 0);
    }
}
