using System.Globalization;

namespace Services;

/// <summary>What a search asks for, such as "level&gt;=10" or "name~=wol". All must hold.</summary>
public sealed record Condition(string Key, string Operator, string Value)
{
    const int MaxConditions = 20;
    const int MaxValueLength = 200;

    /// <summary>Letters after "~=". Looking for a long part of a text among thousands of players or clans takes seconds.</summary>
    const int MaxPartLength = Names.MaxLength;

    static readonly string[] operators = [">=", "<=", "~=", "=", ">", "<"];

    public static List<Condition> ParseAll(Call call)
    {
        var all = call.Fields.GetAll("query").Take(MaxConditions + 1).Select(Parse).ToList();
        return all.Count <= MaxConditions && all.TrueForAll(condition => condition.Value.Length <= (condition.Operator == "~=" ? MaxPartLength : MaxValueLength))
            ? all
            : throw Refusal.Limit($"A search can have {MaxConditions} fields 'query', with {MaxPartLength} letters after '~=', or {MaxValueLength} after another sign.");
    }

    static Condition Parse(string text)
    {
        var index = text.AsSpan().IndexOfAny("=<>~");
        var found = index > 0 ? operators.FirstOrDefault(text[index..].StartsWith) : null;
        if (found == null)
            throw Refusal.BadRequest($"'query' must be a condition such as 'level>=10', not '{text}'.");

        return new(text[..index], found, text[(index + found.Length)..]);
    }

    public bool IsMetBy(string? value)
    {
        if (value == null)
            return false;

        if (Operator == "~=")
            return value.Contains(Value, StringComparison.OrdinalIgnoreCase);

        var order = double.TryParse(value, CultureInfo.InvariantCulture, out var number) && double.TryParse(Value, CultureInfo.InvariantCulture, out var other)
            ? number.CompareTo(other)
            : string.Compare(value, Value, StringComparison.OrdinalIgnoreCase);
        return Operator switch { "=" => order == 0, ">" => order > 0, "<" => order < 0, ">=" => order >= 0, _ => order <= 0 };
    }
}
