namespace Kestrova;

/// <summary>Nothing in the game uses this. Effects on parts of a body that others switch on and off.</summary>
public sealed class PlayVfx : Component
{
    public sealed class structParticleEffet
    {
        public Template? Particle;
        public SceneObject? BodyPart { get => field.NullIfDestroyed(); set; }
    }

    public List<structParticleEffet> m_ParticleList = [];

    readonly List<Effect> effects = [];

    protected override void OnCreated()
    {
        foreach (var record in m_ParticleList)
            if (record.Particle?.New(parent: record.BodyPart ?? Owner) is { } made)
                effects.AddRange(made.GetAllBelow<Effect>());

        effects.ForEach(effect => effect.Clear());
    }

    [Message] void PlayVFX(bool isOn)
    {
        foreach (var effect in effects)
            if (isOn)
                effect.Play();
            else
                effect.Stop();
    }
}
