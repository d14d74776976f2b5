namespace Kestrova;

/// <summary>
/// One of several cars that look alike, of which one carries the VIP. All bear the VIP's mark until the player has aimed at them for a
/// moment. A shot at a wrong car warns the right one.
/// </summary>
public sealed class Suspect : Component
{
    /// <summary>Seconds for which the player has to aim at a car; metres between the aim and the car.</summary>
    const float Tells = 1.5f, Near = 6;

    /// <summary>The warned car drives this many times as fast.</summary>
    const float Warned = 4 / 3f;

    const string Hot = "Suspect_Hot";
    const string Cold = "Suspect_Cold";

    float looked;
    bool isWarned;

    public bool IsKnown { get; private set; }
    public bool IsRight { get; private set; }

    protected override void OnCreated()
    {
        IsRight = TypeInfoScript.UnitTypeOf(Owner) == UnitType.VIP;
        Get<HealthScript>()!.DamageTakenEventList += _ => OnHit();
    }

    protected override void OnEnabled()
    {
        looked = 0;
        IsKnown = false;
        isWarned = false;
        Get<UIUnitScript>()?.m_IdentMarker?.LookLike(UnitType.VIP);
    }

    protected override void OnFrame()
    {
        if (IsKnown || PlayerRudidControllerScript.Instance is not { } drone)
            return;

        var away = (drone.m_DesiredCameraTargetPos - Position) with { Y = 0 };
        looked = away.Length() < Near ? looked + Time.Delta : 0;
        if (looked >= Tells)
            FindOut();
    }

    void FindOut()
    {
        IsKnown = true;
        if (Get<UIUnitScript>()?.m_IdentMarker is not { } mark)
            return;

        MessageManagerScript.ShowMissonAlerrtEvent(IsRight ? Hot : Cold);
        if (IsRight)
            mark.SetChallengeTarget();
        else
            mark.LookLike(TypeInfoScript.UnitTypeOf(Owner));
    }

    void OnHit()
    {
        if (!IsRight)
            foreach (var other in Scene.GetAll<Suspect>())
                other.Hurry();
    }

    void Hurry()
    {
        if (isWarned || !IsRight || Get<AgentPathFollowScript>() is not { } way)
            return;

        isWarned = true;
        way.m_SpeedTarget = way.m_SpeedDefault * Warned;
        way.Hurry();
    }
}
