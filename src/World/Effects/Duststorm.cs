namespace Kestrova.World;

/// <summary>Veils of dust that drift across the picture.</summary>
public sealed class Duststorm : Effect
{
    const float Width = 160;
    const float CrossingDuration = 14;

    public override void Draw(Particles particles, float age)
    {
        var random = new EffectRandom(Seed);
        var along = Vector3.Normalize(particles.Wind);
        var across = new Vector3(-along.Z, 0, along.X);
        for (var i = particles.GetDrawnCount(34); i > 0; i--)
        {
            var share = (age / CrossingDuration * random.Between(0.7f, 1.3f) + random.NextSingle()) % 1;
            particles.Puff(ref random, DrawnPosition + along * (share - 0.5f) * Width + across * random.PlusMinusHalf() * Width + new Vector3(0, random.Between(2, 14), 0),
                random.Between(9, 17), particles.DustColour, 0.16f * MathF.Sin(share * MathF.PI));
        }
    }
}
