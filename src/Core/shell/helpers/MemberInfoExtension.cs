using System.Reflection;

namespace Kestrova;

/// Fields and properties alike; none for other members.
public static class MemberInfoExtension
{
    public static Type? GetMemberType(this MemberInfo? member) => member switch
    {
        FieldInfo field => field.FieldType,
        PropertyInfo property => property.PropertyType,
        _ => null,
    };

    public static object? GetValue(this MemberInfo? member, object obj) => member switch
    {
        FieldInfo field => field.GetValue(obj),
        PropertyInfo property => property.GetValue(obj),
        _ => null,
    };
}
