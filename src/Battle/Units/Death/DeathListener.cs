namespace Kestrova;

/// <summary>Does something when its unit dies.</summary>
public abstract class DeathListener : Component
{
    protected HealthScript? m_Health { get; private set; }

    protected override void OnCreated()
    {
        m_Health = Get<HealthScript>();
        if (m_Health != null)
            m_Health.DiedEventList += OnDied;
    }

    protected override void OnDestroyed()
    {
        if (m_Health != null)
            m_Health.DiedEventList -= OnDied;
    }

    /// <summary>
    /// Called when the unit dies. <paramref name="killer"/> is the weapon that killed it; without one, the attacker itself. If
    /// <paramref name="isSuicide"/>, the mission only removed the unit: it leaves nothing behind.
    /// </summary>
    protected abstract void OnDied(SceneObject killer, bool isSuicide);

    protected static void AddToStatistic(string stat) => MessageManagerScript.IncStatEvent(stat, 1, UniqueUnitType.None);
}
