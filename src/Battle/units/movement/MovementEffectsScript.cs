namespace Kestrova;

/// <summary>Raises dust while its vehicle moves.</summary>
public sealed class MovementEffectsScript : DeathListener
{
    const float Rhythm = 2.5f;
    const float Moved = 0.5f;

    public Template? m_DustEffect;

    /// <summary>The part on which the dust hangs; without one the dust stays where the unit began.</summary>
    public SceneObject? m_DustEffectSocketRef { get => field.Live(); set; }

    SceneObject? m_DustEffectRef;
    Effect[] dust = [];
    bool isPlaying;
    Vector3 m_LastPos;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (m_DustEffect is not { } template)
            return;

        m_DustEffectRef = m_DustEffectSocketRef is { } socket ? template.New(parent: socket) : template.New(Position);
        dust = [.. m_DustEffectRef.GetAllBelow<Effect>(inactiveToo: true)];
    }

    protected override void OnEnabled()
    {
        Play(false);
        Every(Rhythm, nameof(CheckForMovement));
    }

    protected override void OnDisabled()
    {
        Play(false);
        CancelCall(nameof(CheckForMovement));
    }

    void CheckForMovement()
    {
        var place = Position;
        if (Vector3.Distance(place, m_LastPos) > Moved is var moves && moves != isPlaying)
            Play(moves);

        m_LastPos = place;
    }

    void Play(bool on)
    {
        isPlaying = on;
        foreach (var effect in dust)
            if (on)
                effect.Play();
            else
                effect.Stop();
    }

    protected override void OnDied(SceneObject killer, bool isSuicide)
    {
        Play(false);
        foreach (var effect in dust)
            effect.Clear();
    }
}
