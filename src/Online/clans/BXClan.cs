namespace Brevix;

public class BXClan(BXUser? member = null) : BXUserGroup
{
    /// The user on this device, when he belongs to it.
    public readonly BXUser? member = member;
}
