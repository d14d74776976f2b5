/*
 * Keeps a headline in step with the selected weapon by listening to the messages for clicks,
 * selection, unlocking and upgrades. Build must run before the first message arrives, since the
 * handlers use the headline it creates.
 */
namespace Kestrova;

/// <summary>Tells about the weapon that the player looks at.</summary>
public sealed class WeaponCentralPanel : CanvasBase
{
    GearHeadline headline = null!;

    public void Build()
    {
        FadeInWhenShown();
        headline = GearHeadline.Build(Owner);
    }

    protected override void RegisterListeners()
    {
        Listen(MessageManagerScript.OnWeaponItemClick, (_, weapon) => headline.Show(weapon));
        Listen(MessageManagerScript.OnWeaponSelectionSwitchEvent, (_, weapon) => headline.Show(weapon));
        Listen(MessageManagerScript.OnUnlockWeaponUpgrade, (_, weapon) => headline.Show(weapon));
        Listen(MessageManagerScript.OnWeaponFullUpgrade, headline.Show);
        // This message can carry other gear too, which is ignored.
        Listen(MessageManagerScript.OnReturnUpgradeCallBack, upgradedGear =>
        {
            if (upgradedGear is WeaponStaticData weapon)
                headline.Show(weapon);
        });
    }
}
