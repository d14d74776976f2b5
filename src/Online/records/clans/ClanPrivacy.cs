namespace Kestrova;

/// How players get into a clan, under the backend's names: at once, with an invitation, or by a request to its owner.
public enum ClanPrivacy { none, open, invite, closed, max }
