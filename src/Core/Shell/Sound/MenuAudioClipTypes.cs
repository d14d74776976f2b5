namespace Kestrova;

/// <summary>
/// The sounds of menus; their names are the keys of the clip table. <see cref="EquipWeapon"/> and <see cref="Error"/> are one value, so the table gives
/// both keys the same clip.
/// </summary>
public enum MenuAudioClipTypes
{
    None, Button, ToggleOff, ToggleOn, PopupActive, PopupDeactivate, Purchased, Upgrade, EquipWeapon,
    Error = EquipWeapon, LevelUp, ExperienceGain, AmbientWorldBattle, AmbientWorldRudid, AmbientWorldGeneric,
    AmbientWorldHangar, AmbientMenu, MoneyGain, StampImpact, AmbientSplash, AmbientZombie, AmbientBattelMix,
    AmbientZombieCivilian, MissionSelect, ScreenTransition, UnlockLivingHell, RudidTransition, Selection,
    CurrencyReward, OffScreenZombie_PurPle, OffScreenZombie_Blue, OffScreenZombie_Red, OverHeat_error,
    ImminentThreat_selection, WeaponTransition, ContinueButton, LivingHell_selection, Low_TimeRunning, Menu_Error,
}
