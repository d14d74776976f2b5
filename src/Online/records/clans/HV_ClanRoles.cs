using Brevix;

namespace Kestrova;

/// The roles that clans have, and what each allows.
public sealed class HV_ClanRoles
{
    readonly OrderedDictionary<ClanRole, List<ClanPermissions>> roles = [];

    public int Count => roles.Count;

    /// Roles and permissions that the game doesn't know are left out. One that comes without any keeps those that it has.
    public void AddRole(BXClanRole from)
    {
        if (EnumName.Find<ClanRole>(from.name) is not { } role || role == ClanRole.none)
            return;
        if (from.perms is { Count: > 0 } || !roles.ContainsKey(role))
            roles[role] = [.. (from.perms ?? []).Select(EnumName.Find<ClanPermissions>).OfType<ClanPermissions>()];
    }

    /// None for a role that hasn't come.
    public IReadOnlyList<ClanPermissions>? GetPermissions(ClanRole role) => roles.GetValueOrDefault(role);

    public void Clear() => roles.Clear();
}
