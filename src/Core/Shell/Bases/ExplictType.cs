namespace Kestrova;

/// <summary>Nothing in the game uses this. The types that data names for a stored thing and for the member that gets it; lists of them when it is generic.</summary>
public sealed record ExplictType(string typeName, string memberType, bool isGeneric = false)
{
    public Type? AssetType => GetType(typeName);
    public Type? MemberType => GetType(memberType);

    Type? GetType(string name) => isGeneric ? TypeExtension.GetGenericType(name) : TypeExtension.GetType(name);
}
