namespace Kestrova;

/// <summary>Any one of these loses the mission.</summary>
public sealed class LossRule : Rule
{
    public LossCondition m_Condition;

    public override List<object?> Pack() => [$"{m_Condition}", .. base.Pack().Skip(1)];

    public override void Load(List<object?> record, SceneObject root)
    {
        base.Load(record, root);
        m_Condition = Utility.ParseEnum(LossCondition.None, record.FirstOrDefault()?.ToString());
    }
}
