namespace Kestrova.World;

/// <summary>White water at the bow, two lines of foam that part behind the boat, and what its screw churns up between them.</summary>
public sealed class Wake() : SpeedEffect(fullSpeed: 7, lerpPerFrame: 0.05f)
{
    static readonly Vector3 foam = new(0.85f, 0.9f, 0.92f);

    public float Width = 1.2f;
    public float Length = 26;

    public override void Draw(Particles particles, float age)
    {
        if (SpeedShare < 0.05f)
            return;

        var back = -Owner.Forward;
        var aside = Owner.Left;
        var reach = Length * SpeedShare;
        foreach (var side in Shapes.Sides.Both)
        {
            particles.Streak(GetPosition(-6, side * 0.2f), GetPosition(1, side * 1.8f), 0.7f, foam, 0.8f * SpeedShare);
            DrawLine(0, reach, side * 1.5f, side * 5, 0.6f, 0.75f);
        }

        DrawLine(4, reach * 0.7f, 0, 0, 1.3f, 0.6f);
        var random = new EffectRandom(Seed);
        for (var i = particles.GetDrawnCount(9); i > 0; i--)
            particles.Puff(ref random, GetPosition(6 + random.NextSingle() * 5 * SpeedShare, random.PlusMinusHalf() * 1.6f), 0.9f, foam, 0.7f * SpeedShare);

        Vector3 GetPosition(float behind, float beside) => DrawnPosition + back * behind + aside * beside * Width + new Vector3(0, 0.15f, 0);

        // a line of foam that widens and fades
        void DrawLine(float start, float length, float beside, float spread, float width, float opacity)
        {
            for (var part = 0f; part < 1; part += 0.25f)
                particles.Streak(GetLinePoint(part), GetLinePoint(part + 0.3f), width * (1 + part * 2), foam, opacity * (1 - part) * SpeedShare);

            Vector3 GetLinePoint(float share) => GetPosition(start + length * share, beside + spread * share);
        }
    }
}
