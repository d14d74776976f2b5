namespace Kestrova;

/// <summary>Missiles are fired in salvos: the player marks their targets first.</summary>
public sealed partial class PlayerRudidControllerScript
{
    const float MaxAimDistance = 2500;

    /// <summary>Metres around the line of sight under the pointer within which a unit is found.</summary>
    const float PointerRadius = 5;

    /// <summary>Seconds after a mark until the pointer can leave the target and mark it once more.</summary>
    const float SalvoTargetInterval = 0.25f;

    static readonly uint targetLayers = Layers.AllBut("Trigger", "TriggerProj", "APS_Trigger", "TeamRudid", "TeamAlly", "TeamAllyProj", "TeamEnemyProj",
            "TeamRudidProj", "CounterProj", "SAMProj", "SAMProjCountered");
    static readonly uint buildingLayers = Layers.Mask("Building");

    /// <summary>The target that was marked last.</summary>
    SceneObject? m_LastSalvoTarget { get => field.NullIfDestroyed(); set; }
    float m_LastSalvoTargetTime;

    /// <summary>Finds the soldier or vehicle under a point of the screen, unless a building hides it.</summary>
    public SceneObject? FindBestWeaponTarget(Vector3 inputPos)
    {
        var (from, direction) = m_Camera!.ToRay(new(inputPos.X, inputPos.Y));
        SceneObject? best = null;
        var bestScore = float.MaxValue;
        foreach (var hit in Physics.SphereCastAll(from, PointerRadius, direction, MaxAimDistance, targetLayers))
        {
            var unit = hit.Object;
            var position = Sight.GetAirOrGroundPosition(unit);
            var score = Vector3.Distance(inputPos with { Z = 0 }, m_Camera.ToScreen(position));
            if (unit.Tag is "Vehicle" or "Soldier" && score < bestScore
                && !Physics.Raycast(from, direction, Vector3.Distance(from, position), buildingLayers))
            {
                best = unit;
                bestScore = score;
            }
        }

        return best;
    }

    /// <summary>Marks the target under the pointer for one more shot.</summary>
    void SalvoCurrentWeapon(Vector3 position)
    {
        var weapon = m_CurrentRudidWeapon!;
        var shots = m_WeaponController.m_Weapon?.m_CurrentClipAmmo ?? 0;
        weapon.m_SalvoTargetList.RemoveAll(static unit => !unit.ActiveInScene);
        if (weapon.m_SalvoTargetList.Count >= shots)
            return;

        var target = FindBestWeaponTarget(position);
        if (target is null && Time.Now - m_LastSalvoTargetTime > SalvoTargetInterval)
            m_LastSalvoTarget = null;

        if (target is null || target == m_LastSalvoTarget)
            return;

        m_LastSalvoTarget = target;
        m_LastSalvoTargetTime = Time.Now;
        weapon.m_SalvoTargetList.Add(target);
        MessageManagerScript.PlayerLockedOntoTarget(target);
        target.Get<LockedByWeaponScript>()?.SetLocked(true);
    }

    /// <summary>Marks what is in the middle of the screen, for players who fire with a key and have marked nothing with the mouse.</summary>
    public void MarkWhatIsAimedAt()
    {
        if (m_CurrentRudidWeapon is { m_SalvoOnRelease: true, m_SalvoTargetList: [] })   // needs marked targets, and has none
            SalvoCurrentWeapon(new Vector3(Screen.Width, Screen.Height, 0) / 2);
    }

    void StartSalvo(RudidWeaponScript weapon)
    {
        m_LastSalvoTarget = null;
        if (weapon.m_IsFiring || weapon.m_SalvoTargetList.Count == 0)
            return;

        weapon.m_IsFiring = true;
        FireSingleSalvo();
    }

    /// <summary>Fires the next shot of the salvo, and calls itself again for the rest.</summary>
    void FireSingleSalvo()
    {
        if (m_CurrentRudidWeapon is not { } weapon)
            return;

        var salvoTargets = weapon.m_SalvoTargetList;
        salvoTargets.RemoveAll(static target => !target.ActiveInScene);
        if (salvoTargets.Count > 0 && m_WeaponController.m_Weapon!.IsWaitingToFire())   // the previous salvo's last shot was too recent
        {
            After(Time.SecondsPerFrame, FireSingleSalvo);
            return;
        }

        if (salvoTargets is [var next, ..])
        {
            salvoTargets.RemoveAt(0);
            m_WeaponController.OnFireWeaponTarget(next);
            next.Get<LockedByWeaponScript>()?.SetLocked(false);
        }

        if (salvoTargets.Count > 0)
        {
            After(m_WeaponController.m_Weapon!.m_RateOfFire, FireSingleSalvo);
            return;
        }

        weapon.m_IsFiring = false;
        m_WeaponController.OnStopFiringWeapon();
    }

    /// <summary>Drops all marks, as another weapon takes over.</summary>
    void EndSalvo()
    {
        CancelCall(FireSingleSalvo);
        if (m_CurrentRudidWeapon is not { } weapon)
            return;

        foreach (var target in weapon.m_SalvoTargetList)
            target.NullIfDestroyed()?.Get<LockedByWeaponScript>()?.SetLocked(false);

        weapon.m_SalvoTargetList.Clear();
        weapon.m_IsFiring = false;
    }
}
