namespace Kestrova;

public static class HangarNavigation
{
    /// <summary>Opens the hangar where the player finds it: among the drones, or at the slot for the weapon.</summary>
    public static void Show(GearStaticData gear)
    {
        var weapon = gear as WeaponStaticData;
        PersistentDataManager.m_RecommendedSlot = weapon?.type ?? WeaponStaticData.WeaponType.None;
        PersistentDataManager.m_RecommendedWeapon = weapon;
        PersistentDataManager.GoToRudidSlectScreen = weapon is null;
        RUDID_PanelManager.GoToState(CanvasMenuHanger.Name);
    }
}
