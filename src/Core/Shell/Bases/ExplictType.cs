namespace Kestrova;

/// <summary>
/// Nothing in the game uses this. Two types that data names: that of a stored value, and that of the member that gets it. If generic, both are
/// lists of the named type.
/// </summary>
public sealed record ExplictType(string typeName, string memberType, bool isGeneric = false)
{
    public Type? AssetType => GetType(typeName);
    public Type? MemberType => GetType(memberType);

    Type? GetType(string name) => isGeneric ? TypeExtension.GetGenericType(name) : TypeExtension.GetType(name);
}
