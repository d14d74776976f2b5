namespace Kestrova;

public static class HangarNavigation
{
    /// <summary>Opens the hangar with the list of drones, or with the weapons for the slot that this weapon fits.</summary>
    public static void Show(GearStaticData gear)
    {
        var weapon = gear as WeaponStaticData;
        PersistentDataManager.m_RecommendedSlot = weapon?.type ?? WeaponStaticData.WeaponType.None;
        PersistentDataManager.m_RecommendedWeapon = weapon;
        PersistentDataManager.GoToRudidSlectScreen = weapon is null;
        RUDID_PanelManager.GoToState(CanvasMenuHanger.Name);
    }
}
