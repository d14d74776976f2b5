namespace Kestrova;

/// <summary>Kinds of promotions; data files use the names.</summary>
public enum ePromotionType { NONE = -1, WHATS_NEW, OFFER, EVENT, PVPEVENT }
