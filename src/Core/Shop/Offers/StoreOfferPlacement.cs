namespace Kestrova;

/// <summary>Screens with offers of their own.</summary>
public enum StoreOfferPlacement { NONE = -1, HOME_SCREEN, LOADOUT_SCREEN }
