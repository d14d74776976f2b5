namespace Kestrova;

/// <summary>How the tower looks: ready, wailing, resting and broken.</summary>
public sealed partial class DistractTriggerScript
{
    /// <summary>Its effects, its model, and what replaces the model once it is destroyed.</summary>
    public SceneObject? VFXObject { get => field.Live(); set; }
    public SceneObject? DestroyProb { get => field.Live(); set; }
    public SceneObject? AfterDestroyProb { get => field.Live(); set; }
    public bool disableAtEnd;

    /// <summary>Shown while it is ready; a ring that shows how far its explosion will reach.</summary>
    public Effect? distractVFXIdle { get => field.Live(); set; }
    public Effect? radiusVFX { get => field.Live(); set; }
    public float particleSizePerUnit = 3.3f;

    /// <summary>Effects while it wails, and while it rests, and where they are from its foot.</summary>
    public Template? distractVFX, distractResetVFX;
    public Vector3 distractVFXBase;

    /// <summary>The part that shakes while it wails: by how many degrees and metres, and how fast.</summary>
    public SceneObject? shakeMesh { get => field.Live(); set; }
    public Vector3 rotAmplitude = new(10, 4, 8);
    public Vector3 rotFrequency = new(44, 22, 33);
    public float posAmplitude = 0.2f;
    public float posFrequency = 35;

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
        TakeEffect(distractVFX);
        distractVFXIdle?.Clear();
        if (_explosionRadious > 0 && radiusVFX is { IsPlaying: false } ring)
            ring.Play();
    }

    void ShowRest()
    {
        Stop(radiusVFX);
        TakeEffect(distractResetVFX);
    }

    void TakeEffect(Template? effect) => vfx = PoolManagerScript.FindPooledObject(effect, Position + distractVFXBase, Rotation);

    void ReturnEffect()
    {
        if (vfx is { } effect)
        {
            PoolManagerScript.ReturnToPool(effect);
            effect.Active = false;
        }

        vfx = null;
    }

    /// <summary>Shakes the tower: less in the last fifth of the time, and never below the ground.</summary>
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

    static void Show(SceneObject? thing, bool isVisible)
    {
        if (thing != null)
            thing.Active = isVisible;
    }
}
