namespace Kestrova;

/// <summary>How players get into a clan, under the backend's names: at once, with an invitation, or by a request to its owner.</summary>
public enum ClanPrivacy { none, open, invite, closed, max }
