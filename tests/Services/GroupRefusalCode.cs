namespace Services.Tests;

/// <summary>Codes with which the services refuse a request about a clan or a faction.</summary>
static class GroupRefusalCode
{
    public const int NoGroup = -40001;
    public const int NotAllowed = -40002;
    public const int NotMember = -40004;
    public const int BadInvite = -40006;
    public const int Locked = -40007;
    public const int NameTaken = -40009;
}
