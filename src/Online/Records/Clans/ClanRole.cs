namespace Kestrova;

/// <summary>A member's role in the clan, under the backend's names.</summary>
public enum ClanRole { none, owner, co_leader, member, rookie, max }
