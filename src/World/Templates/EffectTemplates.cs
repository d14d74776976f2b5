namespace Kestrova.World;

/// <summary>Effects by their names.</summary>
[InitializedAtStart]
public static class EffectTemplates
{
    public static readonly Template EngineSmoke = new("Effects/EngineSmoke", o => o.Add<Smoke>(s =>
        {
            s.Size = 1.2f;
            s.Colour = new(0.2f, 0.19f, 0.18f);
            s.Opacity = 0.6f;
            s.Seed = Game.Current.Random.Next();
        }));
    public static readonly Template EngineFire = new("Effects/EngineFire", o => o.Add<Fire>(f =>
        { f.Size = 0.7f; f.Seed = Game.Current.Random.Next(); }));
    public static readonly Template Dust = new("Effects/Dust", o => o.Add<DrivingDust>(d => d.Seed = Game.Current.Random.Next()));
    public static readonly Template Wake = new("Effects/Wake", o => o.Add<Wake>(w => w.Seed = Game.Current.Random.Next()));
    public static readonly Template MuzzleFlash = new("Effects/MuzzleFlash", o => o.Add<MuzzleFlash>(f =>
        { f.StartsManually = true; f.Seed = Game.Current.Random.Next(); }));
    public static readonly Template BulletHit = new("Effects/BulletHit", o =>
    {
        o.Add<BulletHit>(hit => hit.Seed = Game.Current.Random.Next());
        o.Add<LifeSpanScript>(life => { life.m_LifeSpan = 1; life.m_Pooled = true; });
    });

    /// <summary>Somebody falls into the sea.</summary>
    public static readonly Template Plunge = new("Effects/Plunge", o =>
    {
        o.Add<WaterSplash>(splash => { splash.Size = 0.7f; splash.Seed = Game.Current.Random.Next(); });
        o.Add<LifeSpanScript>(life => { life.m_LifeSpan = 3; life.m_Pooled = true; });
    });

    /// <summary>A ring on the ground around a place that a mission's rules name.</summary>
    public static readonly Template Zone = new("Marks/Zone", o => o.Add<GroundRing>());

    /// <summary>Dust and noise of a building that breaks.</summary>
    public static readonly Template Collapse = new("Effects/Collapse", o =>
    {
        o.Add<DustCloud>(dust => { dust.Size = 6; dust.Seed = Game.Current.Random.Next(); });
        o.AddExplosionSound(2);
        o.Add<LifeSpanScript>(life => { life.m_LifeSpan = 9; life.m_Pooled = true; });
    });

    /// <summary>The end of a bloater, and of all who stand around it.</summary>
    public static readonly Template Burst = new("Effects/Burst", o =>
    {
        const float Reach = 13;
        o.Add<InstigatorScript>();
        o.Add<DamageCauseScript>(cause =>
        {
            cause.m_DamageType = DamageType.DT_ExplosiveSplash;
            cause.m_DamageAmount = 420;
        });
        o.Add<ExplosionScript>(blast =>
            {
                blast.m_ExplosionRadius = Reach;
                blast.m_ShakeCamera = true;
                blast.m_CameraShakeMagnitude = 1.5f;
            });
        o.Add<Slime>(slime => { slime.Size = Reach; slime.Seed = Game.Current.Random.Next(); });
        o.AddExplosionSound(2.6f, isCausedByPlayer: false);
        o.Add<GroundMark>(mark => mark.Radius = 5);
        o.Add<LifeSpanScript>(life => { life.m_LifeSpan = 9; life.m_Pooled = true; });
    });

    public static readonly Template BulletTracer = new("Effects/BulletTracer", o => o.Add<Tracer>());
    public static readonly Template CannonFlash = new("Effects/CannonFlash", o =>
    {
        o.LocalPosition = new(0, -0.1f, 38);   // far enough in front of the camera to be in the picture
        o.Add<GunGlow>(g => g.StartsManually = true);
    });
    public static readonly Template CannonTracer = new("Effects/CannonTracer", o => o.Add<Tracer>(t =>
        {
            t.Length = 220;
            t.Width = 0.16f;
            t.Speed = 8000;
            t.Duration = 0.13f;
        }));
    public static readonly Template RocketTrail = new("Effects/RocketTrail", o =>
    {
        o.Add<Exhaust>(t => t.Seed = Game.Current.Random.Next());
        o.Add<PooledTrailEmitterScript>();
    });
}
