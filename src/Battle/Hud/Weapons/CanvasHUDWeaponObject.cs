/*
 * Polls one weapon each frame and draws its state on the plate, while the weapon's events drive
 * the sounds. CanvasHUDWeapons sets Plate and Weapon as it adds the component, since OnCreated
 * subscribes to the weapon at once. The sounds go out as events through MessageManagerScript, and
 * CanvasHUDWeapons plays them.
 */
namespace Kestrova;

/// <summary>One weapon of the drone on the HUD: what is left to fire, or how hot it is.</summary>
public sealed class CanvasHUDWeaponObject : Component
{
    public WeaponPlate Plate = null!;

    public WeaponScript? Weapon { get => field.NullIfDestroyed(); set; }

    bool wasTooHot;

    protected override void OnCreated()
    {
        Weapon!.WeaponOverheatEventList += OnWeaponOverheat;
        Weapon.WeaponReadyEventList += OnWeaponReady;
        Weapon.WeaponReloadOverTimeReadyList += OnWeaponOverTimeReady;   // raised for each reloaded shot
    }

    protected override void OnDestroyed()
    {
        // The weapon can be destroyed before its plate; Weapon then reads as null and no handlers
        // need removing.
        if (Weapon is not { } weapon)
            return;

        weapon.WeaponOverheatEventList -= OnWeaponOverheat;
        weapon.WeaponReadyEventList -= OnWeaponReady;
        weapon.WeaponReloadOverTimeReadyList -= OnWeaponOverTimeReady;
    }

    protected override void OnFrame()
    {
        if (Weapon is not { } weapon)
            return;

        // Without a clip there are no rounds to count, so the plate shows heat, with negative
        // values drawn as 0.
        if (weapon.m_ClipSize > 0)
            Plate.ShowRounds(weapon.m_CurrentClipAmmo, weapon.m_ClipSize, weapon.m_CurrentAmmoReloadPercent, !weapon.m_Overheated);
        else
            Plate.ShowHeat(MathF.Max(0, weapon.m_CurrentOverHeatPercent), !weapon.m_Overheated);
    }

    void OnWeaponOverheat(SceneObject weapon)
    {
        wasTooHot = true;
        MessageManagerScript.OnPlayOverHeatSoundEvent();
        Rudid4HVA.NoCannonOverHeat++;   // the number of times, for a report
    }

    void OnWeaponReady(SceneObject weapon)
    {
        // Plays only after an overheat; a weapon that becomes ready for another reason stays
        // silent here.
        if (wasTooHot)
            MessageManagerScript.OnPlayReadySoundEvent();

        wasTooHot = false;
    }

    static void OnWeaponOverTimeReady(SceneObject weapon) => MessageManagerScript.OnPlayReadySoundEvent();
}
