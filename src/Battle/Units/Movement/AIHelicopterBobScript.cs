namespace Kestrova;

/// <summary>Nothing in the game uses this. Lets something that hovers bob.</summary>
public sealed class AIHelicopterBobScript : Component
{
    public float m_BobOffset = 1;
    public float m_BobRate = 2.5f;

    protected override void OnFrame() =>
        Owner.LocalPosition = Owner.LocalPosition with { Y = m_BobOffset * MathF.Sin(Time.Now * m_BobRate) };
}
