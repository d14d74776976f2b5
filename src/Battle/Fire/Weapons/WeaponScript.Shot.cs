/*
 * Carries out a shot that the trigger code has found due. FireWeapon picks Shoot or Strike, and
 * both put the attack off while the weapon doesn't face its target. After the attack the order
 * matters: ShowShot uses the current muzzle, ConsumeShot moves on to the next one and updates the
 * counts, and ContinueAfterShot plans from those counts. PathNodeFireWeapon goes past ammunition,
 * heat and timers.
 */
namespace Kestrova;

/// <summary>Fires a shot, or strikes with a melee weapon, and uses up ammunition.</summary>
public sealed partial class WeaponScript
{
    /// <summary>The sound of a miss. It follows <see cref="missPercentChance"/> percent of the shots, whether they hit or not.</summary>
    public GameSoundScript? missAudioScript;
    public float missDelay = 1;
    public float missPercentChance = 60;

    void FireWeapon()
    {
        if (m_FireType == WeaponFireType.EFT_Melee)
            Strike();
        else
            Shoot();
    }

    void Shoot()
    {
        if (!TryAim(out var from, out var rotation))
        {
            // Nothing is spent yet. The retry goes through StartShot and so waits for
            // m_PrefireTime again: with a rate of 0.5 and a prefire time of 0.2, the next attempt
            // comes after about 0.7 seconds, unless the trigger is released.
            After(m_RateOfFire, FireWeaponRetryCall);
            return;
        }

        Launch(from, rotation);
        ShowShot();
        ConsumeShot();
        ContinueAfterShot();
        // Must follow ContinueAfterShot, which sets isWeaponExhausted when the clip is empty and
        // can't be reloaded.
        if (switchWeaponAfterSingleFire || isWeaponExhausted)
            instigator?.m_InstigatorRef?.Send("TrySwitchingWeapon");
    }

    /// <summary>Strikes with a melee weapon.</summary>
    void Strike()
    {
        if (m_Target is not { ActiveInScene: true } target)
            return;

        if (!Faces((Muzzle?.m_MuzzleRef ?? Owner).Forward, target.Position - Position))
        {
            After(m_RateOfFire, FireWeaponRetryCall);
            return;
        }

        target.Send("OnTakeDamage", Owner);
        ShowShot();
        ConsumeShot();
        ContinueAfterShot();
    }

    /// <summary>Fires a shot that a path orders. It costs no ammunition, heats nothing, and leaves the trigger as it is. The weapon loses its target.</summary>
    public void PathNodeFireWeapon(SceneObject target)
    {
        m_Target = target;
        m_TargetPos = default;
        m_TargetVec = default;
        // The result needs no check: without mustFace, TryAim can't return false.
        TryAim(out var from, out var rotation, mustFace: false);
        Launch(from, rotation);
        ShowShot();
        SwitchMuzzle();
        WeaponFiredEventList?.Invoke(Owner);
        m_Target = null;
    }

    void Launch(Vector3 from, Quaternion rotation)
    {
        var shot = reusedShot.NullIfDestroyed();
        if (shot != null)
        {
            shot.Rotation = rotation;
            shot.WarpTo(from);
            shot.Active = true;
        }
        else
        {
            shot = PoolManagerScript.FindPooledObject(m_FirePrefab, from, rotation);
            if (shot != null)
                PreparePooledShot(shot);
        }

        // Comes last, when the shot is in place and one from the pool has its instigator and
        // multiplier.
        shot?.Get<IOrdinanceScript>()?.OnFired(this);
    }

    void PreparePooledShot(SceneObject shot)
    {
        if (enableKillCamera)
            PlayerRudidControllerScript.ActivateKillCamera(shot);

        shot.Get<InstigatorScript>()?.SetInstigator(Owner);
        if (IsOfDrone)
            shot.Get<DamageCauseScript>()?.SetMultiplier(bonusDamage);

        if (shot.Get<AirStrikeWeapon>() is { } strike)
        {
            var direction = m_Target is { } target ? target.Position - Position : Owner.Forward;
            strike.SetStartPositions(Position, direction with { Y = 0 }, this);
        }
    }

    void ShowShot()
    {
        Muzzle?.Show();
        if (missAudioScript != null && Game.Current.Random.NextSingle() * 100 <= missPercentChance)
            missAudioScript.PlayDelayed(missDelay);
    }

    void ConsumeShot()
    {
        SwitchMuzzle();
        if (m_FireMode == WeaponFireMode.EFM_Single)
            m_CanFire = false;

        // Weapons with endless shots stay at 0 here; HasShot lets them fire by their clip size.
        m_CurrentClipAmmo = Math.Max(0, m_CurrentClipAmmo - 1);
        // Counts the shot just fired: with a m_BurstAmount of 3, counts 1 and 2 lead to another
        // shot, and 3 to the pause.
        if (m_BurstAmount >= 1)
            m_BurstCount++;

        AddHeat();
        WeaponFiredEventList?.Invoke(Owner);
    }

    void SwitchMuzzle() => m_CurrentMuzzleIndex = m_CurrentMuzzleIndex + 1 < m_MuzzleInfoList.Length ? m_CurrentMuzzleIndex + 1 : 0;
}
