namespace Kestrova;

public enum eOperator { none = -1, gt, gte, lt, lte, equ, range }

/// <summary>A condition for a player's place or score. As text: field;operator;value, with "a|b" for a range.</summary>
public sealed record RwdCondition(string Field, eOperator Operation, double Limit, double LimitMin = 0, double LimitMax = 0)
{
    /// <summary>The player's rank.</summary>
    public const string Top = "top";

    /// <summary>The percentage of players who are as good or better.</summary>
    public const string Per = "per";
    public const string Score = "score";
    public const string Fight = "fight";

    public bool IsTopRanking => Field == Top;
    public bool IsTopPercent => Field == Per;
    public bool IsScoreRanking => Field == Score;

    /// <summary>Null for an unreadable condition.</summary>
    public static RwdCondition? Read(string text)
    {
        if (text.Split(';', StringSplitOptions.TrimEntries) is not [var field, var sign, var value, ..]
            || field is not (Top or Per or Score or Fight))
            return null;

        var operation = sign switch
        {
            ">" => eOperator.gt, ">=" => eOperator.gte, "<" => eOperator.lt, "<=" => eOperator.lte, "==" => eOperator.equ, "<>" => eOperator.range,
            _ => eOperator.none,
        };
        double[] numbers = [.. value.Split('|').Select(number => EventNumbers.ParseNumber(number, double.NaN))];
        if (operation == eOperator.none || Array.Exists(numbers, double.IsNaN))
            return null;

        if (operation != eOperator.range)
            return new(field, operation, numbers[0]);

        return numbers is [var min, var max, ..] ? new(field, operation, 0, min, max) : null;
    }

    /// <summary>Reads conditions separated by "!". Unreadable ones are left out.</summary>
    public static List<RwdCondition> ReadAll(string text) => [.. text.Split('!').Select(Read).OfType<RwdCondition>()];

    /// <summary>The first and the last whole number that fit.</summary>
    public (double First, double Last) ValueRange => Operation switch
    {
        eOperator.gt => (Math.Floor(Limit) + 1, double.PositiveInfinity),
        eOperator.gte => (Math.Ceiling(Limit), double.PositiveInfinity),
        eOperator.lt => (0, Math.Ceiling(Limit) - 1),
        eOperator.lte => (0, Math.Floor(Limit)),
        eOperator.equ => (Limit, Limit),
        _ => (LimitMin, LimitMax),
    };

    public bool IsEligible(double value) => Operation switch
    {
        eOperator.gt => value > Limit,
        eOperator.gte => value >= Limit,
        eOperator.lt => value < Limit,
        eOperator.lte => value <= Limit,
        eOperator.equ => value == Limit,
        eOperator.range => LimitMin <= value && value <= LimitMax,
        _ => true,
    };

    /// <summary>True when at least one condition could be tested and none failed. Unknown values (-1) can't be tested.</summary>
    public static bool AreMet(IEnumerable<RwdCondition> conditions, double rank, double score, long totalEntries)
    {
        var isMet = false;
        foreach (var condition in conditions)
        {
            if (condition.Field == Fight)
            {
                if (!isMet)
                    return false;   // fights can't be tested: they only count after a condition that is met

                continue;
            }

            var value = condition.Field switch
            {
                Top when rank != -1 => rank,
                Per when totalEntries > 0 => Percent(rank, totalEntries),
                Score when score != -1 => score,
                _ => double.NaN,
            };
            if (double.IsNaN(value))
                continue;

            isMet = condition.IsEligible(value);
            if (!isMet)
                return false;
        }

        return isMet;
    }

    /// <summary>The percentage of players who are as good or better, rounded up: the first of three gets 34.</summary>
    public static int Percent(double rank, long totalEntries) => (int)Math.Ceiling(Math.Truncate(rank) * 100 / totalEntries);
}
