namespace Kestrova;

/// A mission is won when all of its win rules are met.
public sealed class WinRule : Rule
{
    public WinCondition m_Condition;

    /// The first one is the mission's main objective.
    public bool PrimaryRule;
}
