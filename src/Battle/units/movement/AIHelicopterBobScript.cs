namespace Kestrova;

/// Nothing in the game uses this. Lets something that hovers bob.
public sealed class AIHelicopterBobScript : Component
{
    public float m_BobOffset = 1, m_BobRate = 2.5f;

    protected override void OnFrame() =>
        Owner.LocalPosition = Owner.LocalPosition with { Y = m_BobOffset * MathF.Sin(Time.Now * m_BobRate) };
}
