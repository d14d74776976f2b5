namespace Kestrova;

/// Kinds of promotions; data files use the names.
public enum ePromotionType { NONE = -1, WHATS_NEW, OFFER, EVENT, PVPEVENT }
