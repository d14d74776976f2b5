namespace Kestrova;

/// A member's role in the clan, under the backend's names.
public enum ClanRole { none, owner, co_leader, member, rookie, max }
