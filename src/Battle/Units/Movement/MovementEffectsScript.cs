/*
 * Compares the unit's position with that of the previous check at a fixed interval, and starts or
 * stops the dust effects when the answer changes. The effects are created once with the unit and
 * reused; disabling and death both stop them.
 */
namespace Kestrova;

/// <summary>Raises dust while its vehicle moves.</summary>
public sealed class MovementEffectsScript : DeathListener
{
    const float CheckInterval = 2.5f;
    const float MinMoveDistance = 0.5f;

    public Template? m_DustEffect;

    /// <summary>The part on which the dust hangs; without one the dust stays where the unit began.</summary>
    public SceneObject? m_DustEffectSocketRef { get => field.NullIfDestroyed(); set; }

    SceneObject? m_DustEffectRef;
    Effect[] dust = [];
    bool isPlaying;
    Vector3 m_LastPos;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Without a template the dust array stays empty, and the loops over it do nothing.
        if (m_DustEffect is not { } template)
            return;

        m_DustEffectRef = m_DustEffectSocketRef is { } socket ? template.New(parent: socket) : template.New(Position);
        dust = [.. m_DustEffectRef.GetAllBelow<Effect>(inactiveToo: true)];
    }

    protected override void OnEnabled()
    {
        SetPlaying(false);
        Every(CheckInterval, CheckForMovement);
    }

    protected override void OnDisabled()
    {
        SetPlaying(false);
        CancelCall(CheckForMovement);
    }

    void CheckForMovement()
    {
        var position = Position;
        // More than 0.5 metres in 2.5 seconds means an average above 0.2 metres a second; slower
        // units count as standing.
        var isMoving = Vector3.Distance(position, m_LastPos) > MinMoveDistance;
        // Acts only on a change, so that effects already running aren't started again.
        if (isMoving != isPlaying)
            SetPlaying(isMoving);

        m_LastPos = position;
    }

    void SetPlaying(bool isOn)
    {
        isPlaying = isOn;
        foreach (var effect in dust)
            if (isOn)
                effect.Play();
            else
                effect.Stop();
    }

    protected override void OnDied(SceneObject killer, bool isSuicide)
    {
        SetPlaying(false);
        foreach (var effect in dust)
            effect.Clear();
    }
}
