namespace Kestrova;

/// What stands at a mark while there is a reason for it. Most units never need any of it, so each part is made when it is
/// first shown.
public sealed partial class UIUnitIdentScript
{
    const float Hurt = 0.5f;

    Bar? health, work;
    Image? objective, challenge, alert;
    Button? wayThere;
    bool m_isObjective, m_isChallenge, isHurt;

    public bool IsChallenge => m_isChallenge;

    /// The mark's own size depends on the unit's.
    float Below => mark.Radius * 2.5f + 4;

    Bar NewBar(BarKind kind, float top) => Owner.Bar(kind, 1).Top(top).Size(64, 9);

    Image NewSign(string icon, float left) => Owner.Icon(icon, 28, Look.Amber).Left(left).Top(-30);

    static void Show(Component? part, bool on) => part?.Owner.Active = on;

    /// Only what is in view has more than its mark. What isn't can be clicked: the camera goes there.
    void ShowParts()
    {
        Show(health, m_isOnScreen && isHurt);
        Show(objective, m_isOnScreen && m_isObjective);
        Show(challenge, m_isOnScreen && m_isChallenge);
        Show(alert, m_isOnScreen && isAlerted);
        if (!m_isOnScreen && wayThere is null)
            (wayThere = Owner.Tile("Go there", ButtonKind.Bare).Size(56, 56)).Clicked += GoThere;
        Show(wayThere, !m_isOnScreen);
        Recolour();
    }

    /// An objective keeps its own colour at the edge.
    void Recolour() => mark.Colour = m_isObjective && !m_isOnScreen ? Look.Amber : null;

    void ResetHealth()
    {
        isHurt = false;
        Show(health, false);
    }

    public void OnDamageTaken(float healthFraction)
    {
        if (m_Dead)
            return;
        PopUp(PopHit);
        isHurt = true;
        health ??= NewBar(BarKind.Health, Below);
        Show(health, m_isOnScreen);
        health.Value = healthFraction;
        health.Colour = healthFraction < Hurt ? Look.Bad : healthFraction < 1 ? Look.Gold : Look.Text;
    }

    public void SetObjectiveTarget() => MarkObjective(true);

    void MarkObjective(bool on)
    {
        m_isObjective = on;
        if (on)
            objective ??= NewSign("objective", -6);
        ShowParts();
    }

    void ActivateMarker(int id) => MarkObjective(id == uiID && !MissionManagerScript.IsAlly(m_3dUnitRef));

    public void SetChallengeTarget()
    {
        m_isChallenge = true;
        challenge ??= NewSign("trophy", 24);
        ShowParts();
    }

    public void DisableChallengeMarker()
    {
        m_isChallenge = false;
        ShowParts();
    }

    bool isAlerted;

    public void ShowAlertIndicator()
    {
        isAlerted = true;
        alert ??= NewSign("warning", -34);
        ShowParts();
    }

    public void HideAlertIndicator()
    {
        isAlerted = false;
        ShowParts();
    }

    public void SetGatherActive(ResourceTriggerScript resource, bool active)
    {
        StopTask(nameof(DelayedUpdateGather));
        Show(work, active);
        if (active)
            StartTask(DelayedUpdateGather(resource));
    }

    Steps DelayedUpdateGather(ResourceTriggerScript resource)
    {
        work ??= NewBar(BarKind.Progress, Below + 14);
        for (Show(work, true); resource.Live() is { GatherActive: true } place; work.Value = place.GatherFactor)
            yield return NextFrame;
        Show(work, false);
    }

    void GoThere()
    {
        if (m_3dUnitRef is not { } unit)
            return;
        MissionManagerScript.Instance?.moveCamera(unit);
        MessageManagerScript.UnitNavigationButtonClickEvent();
    }
}
