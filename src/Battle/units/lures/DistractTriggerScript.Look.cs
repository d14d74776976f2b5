namespace Kestrova;

/// How the tower looks: ready, wailing, resting and broken.
public sealed partial class DistractTriggerScript
{
    /// Its look, and what stands there before and after it is destroyed.
    public SceneObject? VFXObject { get => field.Live(); set; }
    public SceneObject? DestroyProb { get => field.Live(); set; }
    public SceneObject? AfterDestroyProb { get => field.Live(); set; }
    public bool disableAtEnd;

    /// While it is ready, and a ring as wide as it will blow up.
    public Effect? distractVFXIdle { get => field.Live(); set; }
    public Effect? radiusVFX { get => field.Live(); set; }
    public float particleSizePerUnit = 3.3f;

    /// While it wails and while it rests, so far from its foot.
    public Template? distractVFX, distractResetVFX;
    public Vector3 distractVFXBase;

    /// It is shaken by so many degrees and metres, so fast.
    public SceneObject? shakeMesh { get => field.Live(); set; }
    public Vector3 rotAmplitude = new(10, 4, 8), rotFrequency = new(44, 22, 33);
    public float posAmplitude = 0.2f, posFrequency = 35;

    float _explosionRadious;
    SceneObject? vfx { get => field.Live(); set; }

    void PrepareRing()
    {
        _explosionRadious = destroyProjectile?.Peek<ProjectileScript>()?.m_ExplosionAOEPrefab?.Peek<ExplosionScript>()?.m_ExplosionRadius ?? 0;
        radiusVFX?.Clear();
        if (_explosionRadious > 0 && radiusVFX is { } ring)
            ring.Owner.LocalScale = new(particleSizePerUnit * _explosionRadious);
    }

    public void StartDistractIdelVFX()
    {
        if (distractVFXIdle is { IsPlaying: false } idle)
            idle.Play();
    }

    void ShowStart()
    {
        Take(distractVFX);
        distractVFXIdle?.Clear();
        if (_explosionRadious > 0 && radiusVFX is { IsPlaying: false } ring)
            ring.Play();
    }

    void ShowRest()
    {
        Stop(radiusVFX);
        Take(distractResetVFX);
    }

    void Take(Template? effect) => vfx = PoolManagerScript.FindPooledObject(effect, Position + distractVFXBase, Rotation);

    void ReturnEffect()
    {
        if (vfx is { } effect)
        {
            PoolManagerScript.ReturnToPool(effect);
            effect.Active = false;
        }
        vfx = null;
    }

    /// Less in the last fifth of the time, and never below the ground.
    void Shake(float left)
    {
        if (shakeMesh is not { } mesh)
            return;
        var strength = distractTime > 0 ? Math.Clamp(left / distractTime * 5, 0, 1) : 0;
        var turn = new Vector3(MathF.Sin(left * rotFrequency.X), MathF.Sin(left * rotFrequency.Y), MathF.Sin(left * rotFrequency.Z))
            * rotAmplitude * strength;
        var bounce = strength * posAmplitude * MathF.Sin(left * posFrequency);
        mesh.LocalPosition = new(0, bounce + MathF.Abs(bounce), 0);
        mesh.LocalRotation = Turn.Euler(turn.X, turn.Y, turn.Z);
    }

    static void Stop(Effect? effect) => effect?.Stop();

    static void Show(SceneObject? thing, bool on)
    {
        if (thing != null)
            thing.Active = on;
    }
}
