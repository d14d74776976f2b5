namespace Kestrova;

/// <summary>How the tower looks: ready, wailing, resting and broken.</summary>
public sealed partial class DistractTriggerScript
{
    /// <summary>Holds the tower's effects.</summary>
    public SceneObject? VFXObject { get => field.NullIfDestroyed(); set; }

    /// <summary>The tower's model until it is destroyed.</summary>
    public SceneObject? IntactModel { get => field.NullIfDestroyed(); set; }

    /// <summary>The model of the destroyed tower.</summary>
    public SceneObject? AfterDestroyProb { get => field.NullIfDestroyed(); set; }

    /// <summary>Hides <see cref="VFXObject"/> once the tower has rested.</summary>
    public bool disableAtEnd;

    /// <summary>Shown while the tower is ready.</summary>
    public Effect? distractVFXIdle { get => field.NullIfDestroyed(); set; }

    /// <summary>A ring that shows how far the tower's explosion will reach.</summary>
    public Effect? radiusVFX { get => field.NullIfDestroyed(); set; }

    /// <summary>The scale of <see cref="radiusVFX"/> for each metre of the explosion's radius.</summary>
    public float particleSizePerUnit = 3.3f;

    /// <summary>Shown while the tower wails.</summary>
    public Template? distractVFX;

    /// <summary>Shown while the tower rests.</summary>
    public Template? distractResetVFX;

    /// <summary>Metres from the tower's foot to these effects.</summary>
    public Vector3 distractVFXBase;

    /// <summary>The part that shakes while the tower wails.</summary>
    public SceneObject? shakeMesh { get => field.NullIfDestroyed(); set; }

    /// <summary>Degrees.</summary>
    public Vector3 rotAmplitude = new(10, 4, 8);

    /// <summary>Radians a second.</summary>
    public Vector3 rotFrequency = new(44, 22, 33);

    /// <summary>Half of the metres that the part jumps up.</summary>
    public float posAmplitude = 0.2f;

    /// <summary>Radians a second.</summary>
    public float posFrequency = 35;

    float _explosionRadious;
    SceneObject? vfx { get => field.NullIfDestroyed(); set; }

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
        ShowEffect(distractVFX);
        distractVFXIdle?.Clear();
        if (_explosionRadious > 0 && radiusVFX is { IsPlaying: false } ring)
            ring.Play();
    }

    void ShowRest()
    {
        Stop(radiusVFX);
        ShowEffect(distractResetVFX);
    }

    void ShowEffect(Template? effect) => vfx = PoolManagerScript.FindPooledObject(effect, Position + distractVFXBase, Rotation);

    void ReturnEffectToPool()
    {
        if (vfx is { } effect)
        {
            PoolManagerScript.ReturnToPool(effect);
            effect.Active = false;   // the pool lets an effect play to its end
        }

        vfx = null;
    }

    /// <summary>Shakes the tower: less in the last fifth of the time, and never below the ground.</summary>
    void Shake(float secondsLeft)
    {
        if (shakeMesh is not { } mesh)
            return;

        var strength = distractTime > 0 ? Math.Clamp(secondsLeft / distractTime * 5, 0, 1) : 0;
        var turn = new Vector3(MathF.Sin(secondsLeft * rotFrequency.X), MathF.Sin(secondsLeft * rotFrequency.Y), MathF.Sin(secondsLeft * rotFrequency.Z))
            * rotAmplitude * strength;
        var bounce = strength * posAmplitude * MathF.Sin(secondsLeft * posFrequency);
        mesh.LocalPosition = new(0, bounce + MathF.Abs(bounce), 0);
        mesh.LocalRotation = Turn.Euler(turn.X, turn.Y, turn.Z);
    }

    static void Stop(Effect? effect) => effect?.Stop();

    static void Show(SceneObject? thing, bool isVisible)
    {
        if (thing != null)
            thing.Active = isVisible;
    }
}
