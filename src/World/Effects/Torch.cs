namespace Kestrova.World;

/// <summary>A light in a soldier's hand. At night it gives away who searches there.</summary>
public sealed class Torch : Effect
{
    /// <summary>One soldier in this many carries a torch.</summary>
    const int Carriers = 3;

    /// <summary>Metres that its light reaches.</summary>
    const float Reach = 5.5f;

    static readonly Vector3 yellow = new(1, 0.82f, 0.52f);

    protected override void OnEnabled()
    {
        Waits = !Headlights.IsNight || Game.Current.Random.Next(Carriers) > 0;
        base.OnEnabled();
    }

    [Message] void OnUnitDeath() => Clear();

    public override void Draw(Particles to, float age)
    {
        var ahead = Owner.Forward;
        var ground = Game.Current.Drawing.Ground;
        to.Glow(Place + ahead * 0.5f + Vector3.UnitY * 1.3f, 0.8f, yellow, 1);
        for (var share = 0.5f; share <= 1; share += 0.5f)   // two patches of light on the ground, the farther one wider
            to.Glow(ground?.On(Place.X + ahead.X * Reach * share, Place.Z + ahead.Z * Reach * share, 0.2f) ?? Place,
                3.6f * share, yellow, 0.45f, heat: 0);
    }
}
