namespace Kestrova;

/// <summary>Nothing in the game uses this. Destroys the missiles that come too near to its vehicle.</summary>
public sealed class ActiveProtectionSystem : Component
{
    public Template? MissileDetonationFX;
    public Template? SFX;

    /// <summary>Where the blast is seen.</summary>
    public SceneObject? DetonationPosition { get => field.NullIfDestroyed(); set; }

    SceneObject? m_ParticleSystemRef;
    SceneObject? SFX_Instance;

    protected override void OnCreated()
    {
        m_ParticleSystemRef = MakeReady(MissileDetonationFX);
        SFX_Instance = MakeReady(SFX);
        if (SFX_Instance != null && DetonationPosition is { } detonation)
            SFX_Instance.Position = detonation.Position;
    }

    SceneObject? MakeReady(Template? part) => part?.New(parent: Owner, configure: made => made.Active = false);

    [Message] void OnCollisionEnter(Contact contact) => Intercept(contact.Other);
    [Message] void OnTriggerEnter(Contact contact) => Intercept(contact.Other);

    void Intercept(SceneObject missile)
    {
        if (missile.Tag != "Missile")
            return;

        missile.Get<ProjectileScript>()?.Intercept();
        Detonate();
        missile.Destroy();
    }

    void Detonate()
    {
        if (m_ParticleSystemRef is { } blast)
        {
            blast.Position = DetonationPosition?.Position ?? Position;
            blast.Active = true;
            foreach (var effect in blast.GetAllBelow<Effect>())
                effect.Play();
        }

        if (SFX_Instance is not { } sound)
            return;

        sound.Active = true;
        sound.Get<GameSoundScript>()?.PlaySound();
    }
}
