namespace Kestrova;

/// <summary>Units call out the targets that they see to others of their side. Scouts do nothing else.</summary>
public sealed partial class AITargetSelectionScript
{
    const float AlertTime = 3;

    /// <summary>Metres that the unit's cry carries; 0 or less: the unit is silent.</summary>
    public float m_AlertAlliesRadius = -1;

    /// <summary>The unit acts once it hears this many cries in quick succession: a minimum, despite the name. A scout's cry is enough by itself.</summary>
    public int m_AlertAlliesMax = -1;

    int m_AlertCount;
    float m_AlertTimer;
    SceneObject? m_AlertTarget { get => field.NullIfDestroyed(); set; }
    AITargetSelectionScript? m_AlertAlly { get => field.NullIfDestroyed(); set; }

    public void AttemptAlertAllies(SceneObject? target)
    {
        if (target is null || m_AlertAlliesRadius <= 0)
            return;

        var isUrgent = m_UnitType is UnitType.Zombie_Seeker or UnitType.RaiderScout;
        if (isUrgent)
            Get<UIUnitScript>()?.ShowScoutAlert();

        if (m_UnitType == UnitType.RaiderScout)
        {
            Send("onAlertAllies");
            DelayedOnTargetAcquired();
            MessageManagerScript.IncStatEvent("AlertAllies", 1, UniqueUnitType.None);
            MessageManagerScript.CheckWinLoseRule(LossCondition.AlertAllies);
        }

        foreach (var hit in Physics.Overlap(Position, m_AlertAlliesRadius, Layers.Mask(Owner.Layer)))
            if (hit.Object != Owner)
                hit.Object.Get<AITargetSelectionScript>()?.AttemptAlert(this, target, isUrgent);
    }

    /// <summary>Stops the scout where it is, while the others come. Despite the name, nothing is delayed.</summary>
    void DelayedOnTargetAcquired()
    {
        weaponController?.StopAIFiring();
        if (Get<NavAgent>() is { } agent)
            agent.Speed = 0;

        if (m_Target is { } target)
            Send("OnTargetAcquired", target);
    }

    public void AttemptAlert(AITargetSelectionScript ally, SceneObject target, bool force)
    {
        m_AlertCount = force ? m_AlertAlliesMax : m_AlertCount + 1;
        if (m_HasTarget || m_WaypointActive || m_AlertCount < m_AlertAlliesMax)
            return;

        m_AlertTarget = target;
        m_AlertAlly = ally;
        SetTarget(target, alert: true);
    }

    void FadeAlerts()
    {
        if (m_AlertCount <= 0)
            return;

        m_AlertTimer += Time.Delta;
        if (m_AlertTimer < AlertTime)
            return;

        m_AlertCount--;
        m_AlertTimer = 0;
    }
}
