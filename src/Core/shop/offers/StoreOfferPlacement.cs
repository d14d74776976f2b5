namespace Kestrova;

/// Screens with offers of their own.
public enum StoreOfferPlacement { NONE = -1, HOME_SCREEN, LOADOUT_SCREEN }
