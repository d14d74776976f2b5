namespace Kestrova;

/// How one gets into a clan, by the backend's names: at once, with an invitation, or by asking its owner.
public enum ClanPrivacy { none, open, invite, closed, max }
