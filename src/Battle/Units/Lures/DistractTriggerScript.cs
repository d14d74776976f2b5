namespace Kestrova;

/// <summary>
/// A place whose noise calls the infected around: a tower that wails when the player's sound cannon or a thrown lure strikes it, a siren, or the ramp of a
/// ferry that sounds its horn.
/// </summary>
public sealed partial class DistractTriggerScript : Component
{
    /// <summary>Seconds before and after wailing in which the tower only shows its effects.</summary>
    const float EffectTime = 0.5f;

    /// <summary>Seconds for which the tower wails.</summary>
    public float distractTime;

    /// <summary>Seconds between two calls.</summary>
    public float distractPulseTime = 1;

    /// <summary>Seconds for which the tower rests.</summary>
    public float distractResetTime = 5;

    /// <summary>Seconds for which the infected listen before they come.</summary>
    public float zombieIdelTime = 1;

    /// <summary>Types of infected that hear the tower; all if empty.</summary>
    public List<UnitType> m_ListOfZombieType = [];

    /// <summary>After wailing the tower blows up with <see cref="destroyProjectile"/>.</summary>
    public bool destroyOnEnd;

    /// <summary>The template of the projectile with which the tower blows up.</summary>
    public Template? destroyProjectile;

    /// <summary>True while the tower wails, and until it has rested afterwards.</summary>
    public bool distractActive { get; private set; }
    public bool isTowerDestroyed { get; private set; }

    readonly List<DistractScript> luredListeners = [];
    SceneObject? weaponObj { get => field.NullIfDestroyed(); set; }

    protected override void OnCreated() => PrepareRing();

    /// <summary>Lets the tower wail. <paramref name="soundCananLevel"/> is the upgrade level of the sound cannon: some infected listen only to a high one.</summary>
    public void AttemptDistract(SceneObject? weaponRef, float radius, float activeDuration, float soundCananLevel)
    {
        if (isTowerDestroyed || distractActive)
            return;

        weaponObj = weaponRef;
        distractTime = activeDuration;
        StopTasks();
        StartTask(Distract(radius, soundCananLevel));
    }

    Steps Distract(float radius, float level)
    {
        distractActive = true;
        luredListeners.Clear();
        ShowStart();
        yield return Seconds(EffectTime);
        var secondsToCall = 0f;
        for (var secondsLeft = distractTime; secondsLeft > 0; secondsLeft -= Time.Delta)
        {
            secondsToCall -= Time.Delta;
            if (secondsToCall <= 0)
            {
                LureInfected(radius, level);
                secondsToCall = distractPulseTime;
            }

            Shake(secondsLeft);
            yield return NextFrame;
        }

        Shake(0);
        ReturnEffectToPool();
        if (destroyOnEnd && destroyProjectile is { } shot)
        {
            Release();
            Explode(shot);
            yield break;
        }

        ShowRest();
        yield return Seconds(EffectTime);
        Release();
        yield return Seconds(distractResetTime);
        ReturnEffectToPool();
        StartDistractIdelVFX();
        distractActive = false;
        if (disableAtEnd)
            Show(VFXObject, false);
    }

    void LureInfected(float radius, float level)
    {
        foreach (var hit in Physics.Overlap(Position, radius, Layers.Mask((int)LayerType.Zombie)))
        {
            if (m_ListOfZombieType.Count > 0 && !m_ListOfZombieType.Contains(TypeInfoScript.UnitTypeOf(hit.Object)))
                continue;

            hit.Object.Get<HordeScript>()?.AttemptDistract(Position, radius);
            if (hit.Object.Get<DistractScript>() is { } listener && !luredListeners.Contains(listener)
                && listener.AttemptDistract(Position, radius, zombieIdelTime, level))
                luredListeners.Add(listener);
        }
    }

    void Release()
    {
        foreach (var listener in luredListeners)
            listener.NullIfDestroyed()?.StopDistract();

        luredListeners.Clear();
    }

    void Explode(Template template)
    {
        var shot = template.New(Position);
        if (shot.Get<InstigatorScript>() is { } instigator)
        {
            instigator.m_InstigatorRef = Player.Drone;
            instigator.m_WeaponRef = weaponObj;
        }

        shot.Rotation = Rotation;
        Break();
    }

    /// <summary>Silences the tower and shows it broken. Its <see cref="HealthScript"/> sends this when it dies.</summary>
    [Message] void OnTowerDestroyed()
    {
        StopTasks();
        Stop(distractVFXIdle);
        ReturnEffectToPool();
        Stop(radiusVFX);
        Break();
    }

    void Break()
    {
        distractActive = false;
        isTowerDestroyed = true;
        Show(VFXObject, false);
        Show(IntactModel, false);
        Show(AfterDestroyProb, true);
    }
}
