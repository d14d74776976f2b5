namespace Kestrova;

/// <summary>Nothing in the game uses this. Wears down a vehicle that lies on its roof, or has fallen off the world.</summary>
public sealed class ToppleDamageScript : Component
{
    const float AbyssHeight = -100;

    public float m_DamagePerSecond = 100;

    /// <summary>Upright is 1, on its side 0.</summary>
    public float m_ToppleThresh = 0.2f;

    List<Wheel> wheels = [];

    protected override void OnCreated() => wheels = Owner.GetAllBelow<Wheel>();

    protected override void OnEnabled() => Every(1, CheckToppleDamage);
    protected override void OnDisabled() => CancelCall(CheckToppleDamage);

    void CheckToppleDamage()
    {
        var isToppled = Owner.Up.Y < m_ToppleThresh && !wheels.Exists(wheel => wheel is { IsGone: false, IsGrounded: true });
        if (isToppled || Position.Y < AbyssHeight)
            Send("OnTakeDamageAmount", m_DamagePerSecond);
    }
}
