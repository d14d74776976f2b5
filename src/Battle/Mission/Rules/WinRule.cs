namespace Kestrova;

/// <summary>A mission is won when all of its win rules are met.</summary>
public sealed class WinRule : Rule
{
    public WinCondition m_Condition;

    /// <summary>The first rule that has this set is the mission's main objective.</summary>
    public bool PrimaryRule;

    public override List<object?> Pack() => [$"{m_Condition}", .. base.Pack().Skip(1)];

    public override void Load(List<object?> record, SceneObject root)
    {
        base.Load(record, root);
        m_Condition = Utility.ParseEnum(WinCondition.None, record.FirstOrDefault()?.ToString());
    }
}
