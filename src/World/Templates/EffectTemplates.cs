namespace Kestrova.World;

/// Effects by their names.
[Templates]
public static class EffectTemplates
{
    public static readonly Template
        EngineSmoke = new("Effects/EngineSmoke", o => o.Add<Smoke>(s =>
            (s.Size, s.Colour, s.Cover, s.Seed) = (1.2f, new(.2f, .19f, .18f), .6f, Game.Current.Random.Next()))),
        EngineFire = new("Effects/EngineFire", o => o.Add<Fire>(f =>
            (f.Size, f.Seed) = (.7f, Game.Current.Random.Next()))),
        Dust = new("Effects/Dust", o => o.Add<DrivingDust>(d => d.Seed = Game.Current.Random.Next())),
        Wake = new("Effects/Wake", o => o.Add<Wake>(w => w.Seed = Game.Current.Random.Next())),
        MuzzleFlash = new("Effects/MuzzleFlash", o => o.Add<MuzzleFlash>(f =>
            (f.Waits, f.Seed) = (true, Game.Current.Random.Next()))),
        BulletHit = new("Effects/BulletHit", o =>
        {
            o.Add<BulletHit>(hit => hit.Seed = Game.Current.Random.Next());
            o.Add<LifeSpanScript>(life => (life.m_LifeSpan, life.m_Pooled) = (1, true));
        });

    /// Somebody falls into the sea.
    public static readonly Template Plunge = new("Effects/Plunge", o =>
    {
        o.Add<Splash>(splash => (splash.Size, splash.Seed) = (.7f, Game.Current.Random.Next()));
        o.Add<LifeSpanScript>(life => (life.m_LifeSpan, life.m_Pooled) = (3, true));
    });

    /// Around a place that a mission's rules speak of.
    public static readonly Template Zone = new("Marks/Zone", o => o.Add<AimRing>());

    /// Dust and noise of a building that breaks.
    public static readonly Template Collapse = new("Effects/Collapse", o =>
    {
        o.Add<DustCloud>(dust => (dust.Size, dust.Seed) = (6, Game.Current.Random.Next()));
        o.Boom(2);
        o.Add<LifeSpanScript>(life => (life.m_LifeSpan, life.m_Pooled) = (9, true));
    });

    /// The end of a bloater, and of all who stand around it.
    public static readonly Template Burst = new("Effects/Burst", o =>
    {
        const float Reach = 13;
        o.Add<InstigatorScript>();
        o.Add<DamageCauseScript>(cause => (cause.m_DamageType, cause.m_DamageAmount) = (DamageType.DT_ExplosiveSplash, 420));
        o.Add<ExplosionScript>(blast =>
            (blast.m_ExplosionRadius, blast.m_ShakeCamera, blast.m_CameraShakeMagnitude) = (Reach, true, 1.5f));
        o.Add<Slime>(slime => (slime.Size, slime.Seed) = (Reach, Game.Current.Random.Next()));
        o.Boom(2.6f, isOwn: false);
        o.Add<GroundMark>(mark => mark.Radius = 5);
        o.Add<LifeSpanScript>(life => (life.m_LifeSpan, life.m_Pooled) = (9, true));
    });

    public static readonly Template
        BulletTracer = new("Effects/BulletTracer", o => o.Add<Tracer>()),
        CannonFlash = new("Effects/CannonFlash", o =>
        {
            o.LocalPosition = new(0, -.1f, 38);   // far enough before the lens to be in the picture
            o.Add<GunGlow>(g => g.Waits = true);
        }),
        CannonTracer = new("Effects/CannonTracer", o => o.Add<Tracer>(t =>
            (t.Length, t.Width, t.Speed, t.Lasts) = (220, .16f, 8000, .13f))),
        RocketTrail = new("Effects/RocketTrail", o =>
        {
            o.Add<Exhaust>(t => t.Seed = Game.Current.Random.Next());
            o.Add<PooledTrailEmitterScript>();
        });
}
