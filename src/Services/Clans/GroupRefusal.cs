namespace Services;

/// <summary>Refusals that only groups know.</summary>
static class GroupRefusal
{
    public static Refusal NoGroup() => new(-40001, "E_NO_GROUP", "There is no such group.");
    public static Refusal NotAllowed() => new(-40002, "E_NOT_ALLOWED", "Your role doesn't allow this.");
    public static Refusal AlreadyMember() => new(-40003, "E_ALREADY_MEMBER", "A player can be in only one clan and one faction.");
    public static Refusal NotMember() => new(-40004, "E_NOT_MEMBER", "The player isn't a member of the group.");
    public static Refusal Full() => new(-40005, "E_GROUP_FULL", "The clan is full.");
    public static Refusal BadInvite() => new(-40006, "E_BAD_INVITE", "'invite_id' must name an invitation to this group that is still valid.");
    public static Refusal Locked(object more) => new(-40007, "E_GROUP_LOCKED", "Another member has locked the group.", more);
    public static Refusal BadValue(string message) => new(-40008, "E_BAD_VALUE", message);
    public static Refusal NameTaken() => new(-40009, "E_NAME_TAKEN", "Another clan has this name.");
}
