namespace Kestrova;

/// <summary>What a role permits, under the backend's names.</summary>
public enum ClanPermissions
{
    none, update_attribs, invite, inventory_credit, inventory_debit, dissolve_group, initiate_event, update_group_message, demote, promote, kick,
    donate, ask_donate, max,
}
