namespace Kestrova.World;

/// <summary>Snow comes down along its object's +Z and settles after <see cref="Length"/> metres.</summary>
public sealed class Avalanche : Effect
{
    const float SettleDuration = 5;

    static readonly Vector3 snow = new(0.93f, 0.95f, 0.98f);
    static readonly Vector3 shade = new(0.34f, 0.42f, 0.58f);

    public float Length = 70;
    public float Width = 16;
    public float FallDuration = 5;

    public override void Draw(Particles particles, float age)
    {
        if (age > FallDuration + SettleDuration)
            return;

        var random = new EffectRandom(Seed);
        var along = Owner.Forward;
        var aside = Owner.Left;
        var ground = Game.Current.Drawing.Ground;
        var head = Ease.InOut(Math.Clamp(age / FallDuration, 0, 1)) * Length;
        var remaining = Math.Clamp(1 - (age - FallDuration) / SettleDuration, 0, 1);
        for (var i = particles.GetDrawnCount(90); i > 0; i--)
        {
            var behind = random.NextSingle() * random.NextSingle();
            var position = DrawnPosition + along * head * (1 - behind) + aside * random.PlusMinusHalf() * Width * (0.6f + head / Length * 0.5f);
            if (ground != null)
                position = ground.PointAt(position.X, position.Z);

            var boil = MathF.Abs(MathF.Sin(age * random.Between(2, 4) + i));
            particles.Puff(ref random, position + new Vector3(0, 0.8f + boil * 3 * (1 - behind), 0), 1.6f + (1 - behind) * 2.6f,
                Vector3.Lerp(shade, snow, boil), 0.85f * remaining * (1 - behind * 0.6f));
        }
    }
}
