using static Kestrova.RecommendationAction;

namespace Kestrova;

/// <summary>A line of a mission's advice. Its button does at once what is missing; the line itself leads to the item in the hangar.</summary>
public sealed partial class RecommendedScript : Component
{
    StructMissionRequirementData m_data = null!;

    /// <summary>The drone or weapon that this line is about.</summary>
    GearStaticData gear = null!;

    static RudidStaticData SelectedDrone => PersistentDataManager.GetSelectedRudid()!;

    /// <summary>The drone or weapon that a requirement is about. Null when there is nothing to buy, or when the requirement is unknown.</summary>
    static GearStaticData? GearOf(StructMissionRequirementData row) => row switch
    {
        { m_requirement.m_Type: < MissionRequirementType.WeaponGroup or > MissionRequirementType.Zuvez } => null,
        { m_requirement.m_Type: MissionRequirementType.Zuvez, m_rudidPk: RudidType.None } =>
            RecommendationSystemController.GetRecommendedRudidForPurchase(row),
        { m_requirement.m_Type: MissionRequirementType.Zuvez } => StaticDataFinder.GetRudid($"{row.m_rudidPk}"),
        { m_ActionRequired: Purchase } => RecommendationSystemController.GetRecommendedWepaonForPurchase(row),
        _ => StaticDataFinder.GetWeapon($"{row.m_wepaonPk}"),
    };

    int WantedLevel => gear.GetUpgradeLvelForRating(m_data.m_requirement.m_MinimumRating);

    Currency? Cost => CostOf(m_data);

    /// <summary>The price of all upgrades up to the level that the mission asks for.</summary>
    public static Currency? CostOf(StructMissionRequirementData row) =>
        GearOf(row)?.GetUpgradeCost(row.m_requirement.m_MinimumRating).GetFirstNonZeroCurrency();

    void onButtionClik()
    {
        switch (m_data.m_ActionRequired, gear)
        {
            case (Upgrade, _):
                UpgradeGear();
                break;
            case (Equipped, RudidStaticData drone):   // owned, but not equipped yet
                SwitchDrone(drone);
                break;
            case (Equipped, WeaponStaticData weapon):
                Equip(weapon);
                break;
            case (Purchase, _):
                D_Panel_RecommendPurchasePopup.Open(gear, "Label_AdviseWeapon", Buy);
                break;
        }
    }

    void UpgradeGear()
    {
        if (Cost is not { } cost)
            return;

        var kind = gear is WeaponStaticData ? "Weapon" : "Rudid";
        using (PersistentDataManager.SaveTogether())
        {
            if (!PersistentDataManager.TryPurchase(cost.CType, cost.getValue, $"{kind}_Upgrade", $"{kind}_Upgrade_Sink", 1))
            {
                D_Panel_UpgradePopUp.ChangeGameMode(cost.CType, cost.getValue,   // opens the popup that points to a mission
                    () => MarkFrontLineTab(true), () => MarkFrontLineTab(false));
                return;
            }

            if (gear is WeaponStaticData weapon)
                weapon.SetWeponToLevel(WantedLevel);
            else
                ((RudidStaticData)gear).SetRudidToLevel(WantedLevel);
        }

        if (gear is WeaponStaticData { type: WeaponStaticData.WeaponType.Cannon })
            MessageManagerScript.IncStatEvent("UpgradedCannonFromMissionSelect", 1, UniqueUnitType.None);

        if (gear is WeaponStaticData)
            MessageManagerScript.IncStatEvent("UpgradedWeaponFromMissionSelect", 1, UniqueUnitType.None);

        AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.Upgrade);
        MessageManagerScript.RefreshRecommandationPanel();
    }

    /// <summary>Marks the missions where the player can earn the missing money, or removes the mark.</summary>
    static void MarkFrontLineTab(bool isMarked) => CanvasMissionScreen.Instance?.CallIMThreatMissionCTA(isMarked);

    static void SwitchDrone(RudidStaticData drone)
    {
        if (PersistentDataManager.SetCurrentRudid(drone.pk))
            MessageManagerScript.RefreshRecommandationPanel();
    }

    /// <summary>Equips the weapon. If the current drone has no slot for it, offers a drone that has one: the player's own first, else one for sale.</summary>
    void Equip(WeaponStaticData weapon)
    {
        if (PersistentDataManager.IsWeaponEquippedInAnySlot(SelectedDrone.pk, weapon.pk))
            return;

        if (PersistentDataManager.ForceEquipWeapon(SelectedDrone.pk, weapon.weaponPKAsEnum))
            MessageManagerScript.RefreshRecommandationPanel();
        else if (RecommendationSystemController.GetOwnRudidHaveingSlotFor(weapon.type, m_data.m_currentTierNumber) is { } ownedDrone)
            D_Panel_RecommendEquippePopup.Open(ownedDrone, () => SwitchDrone(ownedDrone, weapon));
        else if (RecommendationSystemController.GetRudidHaveingSlotFor(weapon.type, m_data.m_currentTierNumber) is { } other)
            D_Panel_RecommendPurchasePopup.Open(other, "Label_AdviseOtherDrone", currency =>
            {
                if (BuyDrone(other, currency))
                    SwitchDrone(other, weapon);
            });
    }

    static void SwitchDrone(RudidStaticData drone, WeaponStaticData weapon)
    {
        PersistentDataManager.SetCurrentRudid(drone.pk);
        PersistentDataManager.ForceEquipWeapon(drone.pk, weapon.weaponPKAsEnum);
        MessageManagerScript.RefreshRecommandationPanel();
    }

    void Buy(CurrencyType currency)
    {
        if (gear is RudidStaticData drone)
        {
            if (BuyDrone(drone, currency))
                SwitchDrone(drone);
        }
        else if (gear is WeaponStaticData weapon && WeaponPersistentData.WeaponPurchase(weapon, currency, _isTierLevelLock: false))   // at the normal price
        {
            AudioManagerScript.PlayAudioClipByName("CLIP_NAME_WEAPON_UNLOCKED");
            PersistentDataManager.ForceEquipWeapon(SelectedDrone.pk, weapon.weaponPKAsEnum);
            MessageManagerScript.RefreshRecommandationPanel();
        }
    }

    static bool BuyDrone(RudidStaticData drone, CurrencyType currency)
    {
        if (!RudidPersistentData.RudidPurchase(drone, currency, isTierLevelLock: false))
            return false;

        PersistentDataManager.SetDefaultLoadout(drone);
        AudioManagerScript.PlayAudioClipByName("CLIP_NAME_RUDID_EQUIP");
        return true;
    }
}
