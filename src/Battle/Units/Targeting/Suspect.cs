namespace Kestrova;

/// <summary>
/// One of several cars that look alike, of which one carries the VIP. All bear the VIP's mark until the player has aimed at them for a
/// moment. A shot at a wrong car warns the right one.
/// </summary>
public sealed class Suspect : Component
{
    /// <summary>Seconds for which the player has to aim at a car.</summary>
    const float AimDuration = 1.5f;

    /// <summary>Metres around a car within which the player aims at it.</summary>
    const float AimRadius = 6;

    /// <summary>The warned car drives this many times as fast.</summary>
    const float WarnedSpeedFactor = 4 / 3f;

    const string HotMessageKey = "Suspect_Hot";
    const string ColdMessageKey = "Suspect_Cold";

    float aimTime;
    bool isWarned;

    public bool IsKnown { get; private set; }
    public bool CarriesVip { get; private set; }

    protected override void OnCreated()
    {
        CarriesVip = TypeInfoScript.UnitTypeOf(Owner) == UnitType.VIP;
        Get<HealthScript>()!.DamageTakenEventList += _ => OnHit();
    }

    protected override void OnEnabled()
    {
        aimTime = 0;
        IsKnown = false;
        isWarned = false;
        Get<UIUnitScript>()?.m_IdentMarker?.LookLike(UnitType.VIP);
    }

    protected override void OnFrame()
    {
        if (IsKnown || PlayerRudidControllerScript.Instance is not { } drone)
            return;

        var offset = (drone.m_DesiredCameraTargetPos - Position) with { Y = 0 };
        aimTime = offset.Length() < AimRadius ? aimTime + Time.Delta : 0;
        if (aimTime >= AimDuration)
            FindOut();
    }

    void FindOut()
    {
        IsKnown = true;
        if (Get<UIUnitScript>()?.m_IdentMarker is not { } mark)
            return;

        MessageManagerScript.ShowMissonAlerrtEvent(CarriesVip ? HotMessageKey : ColdMessageKey);
        if (CarriesVip)
            mark.SetChallengeTarget();   // a trophy beside the mark
        else
            mark.LookLike(TypeInfoScript.UnitTypeOf(Owner));
    }

    void OnHit()
    {
        if (!CarriesVip)
            foreach (var other in Scene.GetAll<Suspect>())
                other.Hurry();
    }

    void Hurry()
    {
        if (isWarned || !CarriesVip || Get<AgentPathFollowScript>() is not { } follow)
            return;

        isWarned = true;
        follow.m_SpeedTarget = follow.m_SpeedDefault * WarnedSpeedFactor;
        follow.Hurry();
    }
}
