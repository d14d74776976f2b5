using System.Text;

namespace Engine;

/// <summary>
/// Finds which parts of a line run right to left: Unicode's bidirectional algorithm without its control characters.
/// Even levels read to the right, odd ones to the left.
/// </summary>
static class Bidi
{
    const string Brackets = "()[]{}⟨⟩〈〉《》「」『』【】（）［］｛｝";

    /// <summary>Returns a level for each character; null when everything reads to the right, which is nearly always.</summary>
    public static byte[]? GetLevels(string text, bool rightToLeft)
    {
        if (!HasRightToLeft(text))
            return null;

        var classes = new BidiClass[text.Length];
        var start = 0;
        while (start < text.Length)
        {
            var letter = Rune.TryGetRuneAt(text, start, out var rune) ? rune : Rune.ReplacementChar;
            var end = Math.Min(text.Length, start + letter.Utf16SequenceLength);
            Array.Fill(classes, BidiClasses.GetClass(letter.Value), start, end - start);
            start = end;
        }

        var original = (BidiClass[])classes.Clone();
        var lineDirection = rightToLeft ? BidiClass.R : BidiClass.L;
        ResolveNumbers(classes, lineDirection);
        ResolveBrackets(text, classes, original, lineDirection);
        ResolveRest(classes, lineDirection);
        return ToLevels(classes, original, rightToLeft);
    }

    public static bool HasRightToLeft(string text)
    {
        foreach (var letter in text)
            if (letter >= 0x590 && IsRightToLeft(letter))
                return true;

        return false;
    }

    /// <summary>Whether a letter from U+0590 on reads right to left. The last four are first halves of letters beyond U+FFFF.</summary>
    static bool IsRightToLeft(char letter) => letter is < '\u0900' or '\u200F' or >= '\uFB1D' and < '\uFEFF'
        or '\uD802' or '\uD803' or '\uD83A' or '\uD83B';

    /// <summary>Whether the first letter reads right to left. A text in another language than the screen's reads as its first letter does.</summary>
    public static bool StartsRightToLeft(string text)
    {
        foreach (var rune in text.EnumerateRunes())
            switch (BidiClasses.GetClass(rune.Value))
            {
                case BidiClass.L:
                    return false;
                case BidiClass.R or BidiClass.AL:
                    return true;
            }

        return false;
    }

    /// <summary>Rules W1 to W7.</summary>
    static void ResolveNumbers(BidiClass[] classes, BidiClass lineDirection)
    {
        var strong = lineDirection;
        var before = lineDirection;
        for (var i = 0; i < classes.Length; i++)
        {
            if (classes[i] == BidiClass.NSM)
                classes[i] = before;

            before = classes[i];
            if (before == BidiClass.EN && strong == BidiClass.AL)
                classes[i] = BidiClass.AN;
            else if (before is BidiClass.L or BidiClass.R or BidiClass.AL)
                strong = before;
        }

        for (var i = 0; i < classes.Length; i++)
            if (classes[i] == BidiClass.AL)
                classes[i] = BidiClass.R;
            else if (i > 0 && i + 1 < classes.Length && classes[i - 1] == classes[i + 1]
                && ((classes[i] == BidiClass.CS && (classes[i - 1] is BidiClass.EN or BidiClass.AN))
                    || (classes[i] == BidiClass.ES && classes[i - 1] == BidiClass.EN)))
                classes[i] = classes[i - 1];

        for (var i = 0; i < classes.Length; i++)
        {
            var end = i;
            while (end < classes.Length && classes[end] == BidiClass.ET)
                end++;

            var isBesideNumber = (i > 0 && classes[i - 1] == BidiClass.EN) || (end < classes.Length && classes[end] == BidiClass.EN);
            Array.Fill(classes, isBesideNumber ? BidiClass.EN : BidiClass.ON, i, end - i);
            i = end;
            if (i < classes.Length && (classes[i] is BidiClass.ES or BidiClass.CS))
                classes[i] = BidiClass.ON;
        }

        strong = lineDirection;
        for (var i = 0; i < classes.Length; i++)
            if (classes[i] is BidiClass.L or BidiClass.R)
                strong = classes[i];
            else if (classes[i] == BidiClass.EN && strong == BidiClass.L)
                classes[i] = BidiClass.L;
    }

    static BidiClass GetDirection(BidiClass bidiClass) => bidiClass switch
    {
        BidiClass.EN or BidiClass.AN or BidiClass.R => BidiClass.R,
        BidiClass.L => BidiClass.L,
        _ => BidiClass.ON,
    };

    /// <summary>Rule N0: a pair of brackets goes with what stands inside it.</summary>
    static void ResolveBrackets(string text, BidiClass[] classes, BidiClass[] original, BidiClass lineDirection)
    {
        var open = new Stack<(char Closing, int At)>();
        var pairs = new List<(int Open, int Close)>();
        for (var i = 0; i < text.Length; i++)
        {
            var kind = classes[i] == BidiClass.ON ? Brackets.IndexOf(text[i]) : -1;
            if (kind >= 0 && kind % 2 == 0)
                open.Push((Brackets[kind + 1], i));
            else if (kind >= 0 && open.Any(o => o.Closing == text[i]))
            {
                while (open.Peek().Closing != text[i])
                    open.Pop();

                pairs.Add((open.Pop().At, i));
            }
        }

        pairs.Sort();
        foreach (var (from, to) in pairs)
            if (DirectionOf(from, to, classes, lineDirection) is { } direction)
            {
                classes[from] = direction;
                classes[to] = direction;
                for (var i = from + 1; i < original.Length && original[i] == BidiClass.NSM; i++)
                    classes[i] = direction;

                for (var i = to + 1; i < original.Length && original[i] == BidiClass.NSM; i++)
                    classes[i] = direction;
            }
    }

    static BidiClass? DirectionOf(int from, int to, BidiClass[] classes, BidiClass lineDirection)
    {
        var hasOpposite = false;
        for (var i = from + 1; i < to; i++)
        {
            var inside = GetDirection(classes[i]);
            if (inside == lineDirection)
                return lineDirection;

            hasOpposite |= inside != BidiClass.ON;
        }

        if (!hasOpposite)
            return null;

        for (var i = from - 1; i >= 0; i--)
        {
            var before = GetDirection(classes[i]);
            if (before != BidiClass.ON)
                return before;
        }

        return lineDirection;
    }

    /// <summary>Rules N1 and N2: what has no direction takes that of both sides, or the line's.</summary>
    static void ResolveRest(BidiClass[] classes, BidiClass lineDirection)
    {
        for (var i = 0; i < classes.Length; i++)
        {
            var end = i;
            while (end < classes.Length && GetDirection(classes[end]) == BidiClass.ON)
                end++;

            var before = i == 0 ? lineDirection : GetDirection(classes[i - 1]);
            var after = end == classes.Length ? lineDirection : GetDirection(classes[end]);
            Array.Fill(classes, before == after ? before : lineDirection, i, end - i);
            i = end;
        }
    }

    /// <summary>Rules I1, I2 and L1.</summary>
    static byte[] ToLevels(BidiClass[] classes, BidiClass[] original, bool rightToLeft)
    {
        var levels = new byte[classes.Length];
        for (var i = 0; i < levels.Length; i++)
            levels[i] = classes[i] switch
            {
                BidiClass.R => 1,
                BidiClass.L => (byte)(rightToLeft ? 2 : 0),
                _ => 2,
            };

        for (var i = levels.Length - 1; i >= 0 && original[i] == BidiClass.WS; i--)
            levels[i] = (byte)(rightToLeft ? 1 : 0);

        return levels;
    }
}
