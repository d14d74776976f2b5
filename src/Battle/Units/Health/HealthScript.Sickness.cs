namespace Kestrova;

/// <summary>A sickness that passes from the dying to those around them, and the radiation of poisoned places.</summary>
public sealed partial class HealthScript
{
    /// <summary>True for a unit that can catch the sickness. An infected unit needs this, too, to turn when it would die.</summary>
    public bool canGetSick;

    /// <summary>The unit has the sickness. This is not the infection that bites bring.</summary>
    public bool m_IsSick;

    /// <summary>The least <see cref="sickTime"/> that a unit can draw.</summary>
    public float minSickTime = 0.1f;

    /// <summary>The greatest <see cref="sickTime"/> that a unit can draw.</summary>
    public float maxSickTime = 5;

    /// <summary>Seconds between two ticks of the sickness.</summary>
    public float sickTime;

    /// <summary>The hit that made the unit sick. Every tick hurts as much.</summary>
    public DamageCauseScript? damageScript;
    public WeaponType weapPK;

    public UIUnitScript? m_uiUnit;
    public UIUnitIdentScript? m_IdentMarker;

    readonly Dictionary<SceneObject, RunningTask> radiation = [];

    public void MakeSick(DamageCauseScript? causer, WeaponType weapon)
    {
        if (!canGetSick || m_IsSick || causer is null)
            return;

        damageScript = causer;
        weapPK = weapon;
        m_IsSick = true;
        m_uiUnit = Get<UIUnitScript>();
        m_IdentMarker = m_uiUnit?.m_IdentMarker;
        StartTask(Sickness());
    }

    public void MakeCured() => m_IsSick = false;

    Steps Sickness()
    {
        while (m_IsSick)
        {
            damageScript!.ApplyDamage(ref m_Health, Owner, bonus: 1, damageFactor: 1, reductionPercent: 0);
            if (Player.Drone is { } drone)
                OnTakeDamage(drone);   // the player gets the credit

            m_IdentMarker?.OnDamageTaken(m_Health / m_HealthMax);
            yield return Seconds(sickTime);
        }
    }

    /// <summary>Infects soldiers nearby. The weapon's reach is compared with the square of the distance: 9 means 3 metres.</summary>
    void SpreadSickness()
    {
        var reach = PersistentDataManager.GetWeaponStatValue($"{weapPK}", WeaponStatType.AreaOfEffect);
        foreach (var soldier in Scene.FindAllByTag("Soldier"))
            if (Vector3.DistanceSquared(soldier.Position, Position) < reach)
                soldier.Get<HealthScript>()?.MakeSick(damageScript, weapPK);
    }

    [Message] void OnEnterRadiationZone(SceneObject zone)
    {
        if (typeInfo?.m_UnitType == UnitType.SoldierHazmat || zone.Get<RadiationZone>()?.getDamage() is not { } damage)
            return;

        OnExitRadiationZone(zone);
        radiation[zone] = StartTask(RadiationDamage(zone, damage));
    }

    /// <summary>Ends the damage of this zone. Others go on hurting a unit that still stands in them.</summary>
    [Message] void OnExitRadiationZone(SceneObject zone)
    {
        if (radiation.Remove(zone, out var task))
            task.Stop();
    }

    Steps RadiationDamage(SceneObject zone, IRadiationDamage damage)
    {
        while (true)
        {
            LoseHealth(damage.Value, zone);
            yield return Seconds(damage.Interval);
        }
    }

    /// <summary>Takes damage that no weapon did, such as that of a vehicle that lies on its roof.</summary>
    [Message] void OnTakeDamageAmount(float damage) => LoseHealth(damage, Owner);

    void LoseHealth(float damage, SceneObject cause)
    {
        if (m_Dead || IsProtected)
            return;

        m_Health -= damage;
        DamageTakenEventList?.Invoke(m_Health / m_HealthMax);
        Get<Body>()?.Wake();
        CheckDeath(cause, isSuicide: false);
    }
}
