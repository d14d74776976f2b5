namespace Kestrova;

/// What somebody is in his clan, by the backend's names.
public enum ClanRole { none, owner, co_leader, member, rookie, max }
