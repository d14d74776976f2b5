using Brevix;

namespace Kestrova;

/// <summary>The roles that clans have, and what each permits.</summary>
public sealed class HV_ClanRoles
{
    readonly OrderedDictionary<ClanRole, List<ClanPermissions>> roles = [];

    public int Count => roles.Count;

    /// <summary>Adds a role. Unknown roles and permissions are left out; a role without permissions keeps those that it has here.</summary>
    public void AddRole(BXClanRole from)
    {
        if (EnumName.Find<ClanRole>(from.name) is not { } role || role == ClanRole.none)
            return;

        if (from.perms is { Count: > 0 } || !roles.ContainsKey(role))
            roles[role] = [.. (from.perms ?? []).Select(EnumName.Find<ClanPermissions>).OfType<ClanPermissions>()];
    }

    /// <summary>Null for an unknown role.</summary>
    public IReadOnlyList<ClanPermissions>? GetPermissions(ClanRole role) => roles.GetValueOrDefault(role);

    public void Clear() => roles.Clear();
}
