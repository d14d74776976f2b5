using System.Collections;
using System.Reflection;
using System.Text.Json;

namespace Kestrova;

/// <summary>
/// Creates rows from JSON by the names of their fields, in any letter case. It reads the whole catalogue in less time than JsonSerializer
/// needs to prepare itself for the rows' types.
/// </summary>
sealed class RowReader
{
    readonly Dictionary<Type, Dictionary<string, FieldInfo>> fields = [];

    /// <summary>A field that is null or missing keeps its default. Throws a FormatException for values that make no sense.</summary>
    public object Read(JsonElement json, Type type)
    {
        if (json.ValueKind != JsonValueKind.Object)
            throw new FormatException($"'{json}' is no {type.Name}");

        var row = Activator.CreateInstance(type)!;
        foreach (var member in json.EnumerateObject())
            if (member.Value.ValueKind != JsonValueKind.Null && FieldsOf(type).TryGetValue(member.Name, out var field))
                field.SetValue(row, ReadValue(member.Value, field.FieldType));

        return row;
    }

    Dictionary<string, FieldInfo> FieldsOf(Type type)
    {
        if (!fields.TryGetValue(type, out var typeFields))
        {
            typeFields = type.GetFields(BindingFlags.Public | BindingFlags.Instance)
                .ToDictionary(field => field.Name, StringComparer.OrdinalIgnoreCase);
            fields[type] = typeFields;
        }

        return typeFields;
    }

    object ReadValue(JsonElement json, Type type)
    {
        if (typeof(IList).IsAssignableFrom(type))
            return ReadList(json, type);

        if (Type.GetTypeCode(type) == TypeCode.Object)
            return Read(json, type);

        if (json.ValueKind is JsonValueKind.Object or JsonValueKind.Array)
            throw new FormatException($"'{json}' is no {type.Name}");

        try
        {
            if (type.IsEnum)
                return Enum.Parse(type, json.ToString(), ignoreCase: true);

            // As a decimal, 1 converts to a bool, and 3.0 to an int. As texts, they fail.
            if (json.ValueKind == JsonValueKind.Number && json.TryGetDecimal(out var number) && decimal.IsInteger(number))
                return Convert.ChangeType(number, type);

            return Convert.ChangeType(json.ToString(), type);
        }
        catch (Exception error) when (error is ArgumentException or OverflowException or InvalidCastException)
        {
            throw new FormatException($"'{json}' is no {type.Name}");
        }
    }

    IList ReadList(JsonElement json, Type type)
    {
        if (json.ValueKind != JsonValueKind.Array)
            throw new FormatException($"'{json}' is no list");

        var itemType = type.GetElementType() ?? type.GenericTypeArguments[0];
        var items = json.EnumerateArray().Select(item => ReadValue(item, itemType)).ToArray();
        if (!type.IsArray)
        {
            var list = (IList)Activator.CreateInstance(type)!;
            Array.ForEach(items, item => list.Add(item));
            return list;
        }

        var array = Array.CreateInstance(itemType, items.Length);
        items.CopyTo(array, 0);
        return array;
    }
}
