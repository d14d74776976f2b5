using System.Globalization;

namespace Kestrova;

/// <summary>Takes conditions apart that are written as one text: "EnemiesKilled&gt;=10".</summary>
public static class AchievementTokenisationScript
{
    const string EQUALS_OPERATOR = "==";
    const string NOT_EQUALS_OPERATOR = "!=";
    const string GREATER_THAN_OPERATOR = ">";
    const string GREATER_THAN_EQUAL_TO_OPERATOR = ">=";
    const string LESS_THAN_OPERATOR = "<";
    const string LESS_THAN_EQUAL_TO_OPERATOR = "<=";
    const string OperatorCharacters = "><=!";

    /// <summary>-1 and null for what the text doesn't say.</summary>
    public static void GetConditionalDataFromString(string? text, out float count, out string? operatorToken,
        out string? statName)
    {
        var terms = SeparateStringToTokenize(text) ?? [];
        count = GetCountFromTerms(terms);
        operatorToken = GetOperatorFromTerms(terms);
        statName = GetStatNameFromTerms(terms);
    }

    public static List<string>? SeparateStringToTokenize(string? text)
    {
        if (string.IsNullOrEmpty(text) || !ContainsOperatorChar(text, out _))
        {
            Warn("SeparateStringToTokenize(): argument string parameter is null or length is 0.");
            return null;
        }

        TryGetOperatorString(text, out var operatorToken);
        var terms = new List<string>();
        var term = "";
        for (var i = 0; i < text.Length; i++)
        {
            if (!OperatorCharacters.Contains(text[i]))
            {
                term += text[i];
                continue;
            }

            AddTerm();
            if (operatorToken is null)
                continue;

            terms.Add(operatorToken);
            i += operatorToken.Length - 1;
        }

        AddTerm();
        return terms;

        void AddTerm()
        {
            if (term != "")
                terms.Add(term);

            term = "";
        }
    }

    public static float GetCountFromTerms(List<string> terms)
    {
        foreach (var term in terms)
            if (float.TryParse(term, NumberStyles.Any, CultureInfo.InvariantCulture, out var count))
                return count;

        Warn("GetCountFromTerms(): there is no count.");
        return -1;
    }

    public static string? GetOperatorFromTerms(List<string> terms)
    {
        foreach (var term in terms)
            if (TryGetOperatorString(term, out var found))
                return found;

        Warn("GetOperatorFromTerms(): there is no operator.");
        return null;
    }

    public static string? GetStatNameFromTerms(List<string> terms)
    {
        foreach (var term in terms)
            if (TryGetStatNameString(term, out var name))
                return name;

        Warn("GetStatNameFromTerms(): there is no statistic.");
        return null;
    }

    /// <summary>Finds operators with "&gt;" or "&lt;" only. For "==" and "!=" it returns false.</summary>
    public static bool TryGetOperatorString(string text, out string? found)
    {
        found = FindOrderOperator(text);
        return found != null;
    }

    static string? FindOrderOperator(string text)
    {
        if (text.Contains(LESS_THAN_EQUAL_TO_OPERATOR))
            return LESS_THAN_EQUAL_TO_OPERATOR;

        if (text.Contains(GREATER_THAN_EQUAL_TO_OPERATOR))
            return GREATER_THAN_EQUAL_TO_OPERATOR;

        if (text.Contains(GREATER_THAN_OPERATOR))
            return GREATER_THAN_OPERATOR;

        return text.Contains(LESS_THAN_OPERATOR) ? LESS_THAN_OPERATOR : null;
    }

    public static bool TryGetStatNameString(string text, out string? name)
    {
        name = StatsKey.Names.Contains(text) ? text : null;
        return name != null;
    }

    /// <summary>Finds the first of <see cref="OperatorCharacters"/> that the text contains, and its place in the text.</summary>
    public static bool ContainsOperatorChar(string text, out int index)
    {
        foreach (var character in OperatorCharacters)
        {
            index = text.IndexOf(character);
            if (index >= 0)
                return true;
        }

        index = 0;
        return false;
    }

    public static bool IsOperatorString(string? text) => text is EQUALS_OPERATOR or NOT_EQUALS_OPERATOR
        or GREATER_THAN_OPERATOR or GREATER_THAN_EQUAL_TO_OPERATOR or LESS_THAN_OPERATOR or LESS_THAN_EQUAL_TO_OPERATOR;

    /// <summary>False for a text that is no operator.</summary>
    public static bool Compare<T>(string? operatorString, T x, T y) where T : IComparable<T> => operatorString switch
    {
        EQUALS_OPERATOR => x.CompareTo(y) == 0,
        NOT_EQUALS_OPERATOR => x.CompareTo(y) != 0,
        GREATER_THAN_OPERATOR => x.CompareTo(y) > 0,
        GREATER_THAN_EQUAL_TO_OPERATOR => x.CompareTo(y) >= 0,
        LESS_THAN_OPERATOR => x.CompareTo(y) < 0,
        LESS_THAN_EQUAL_TO_OPERATOR => x.CompareTo(y) <= 0,
        _ => false,
    };

    static void Warn(string message) => Game.Current.Log.Warn($"AchievementTokenisationScript: {message}");
}
