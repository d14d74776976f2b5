namespace Kestrova;

/// Any one of these loses the mission.
public sealed class LossRule : Rule
{
    public LossCondition m_Condition;
}
