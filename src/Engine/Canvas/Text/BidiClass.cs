using System.Globalization;

namespace Engine;

/// <summary>What a character does to the direction of a line. Named as in Unicode's annex 9.</summary>
enum BidiClass : byte { L, R, AL, EN, ES, ET, AN, CS, NSM, WS, ON }

static class BidiClasses
{
    public static BidiClass GetClass(int letter) => letter switch
    {
        >= '0' and <= '9' => BidiClass.EN,
        '+' or '-' or 0x207A or 0x207B or 0x208A or 0x208B or 0x2212 => BidiClass.ES,
        ',' or '.' or '/' or ':' or 0xA0 or 0x060C or 0x202F or 0x2044 => BidiClass.CS,
        '#' or '$' or '%' or (>= 0xA2 and <= 0xA5) or 0xB0 or 0xB1 or 0x066A or (>= 0x2030 and <= 0x2034)
            or (>= 0x20A0 and <= 0x20CF) => BidiClass.ET,
        <= ' ' => BidiClass.WS,
        < 0x80 => char.IsAsciiLetter((char)letter) ? BidiClass.L : BidiClass.ON,
        0xB2 or 0xB3 or 0xB9 or 0x2070 or (>= 0x2074 and <= 0x2079) or (>= 0x2080 and <= 0x2089)
            or (>= 0x06F0 and <= 0x06F9) => BidiClass.EN,
        (>= 0x0660 and <= 0x0669) or 0x066B or 0x066C or 0x06DD => BidiClass.AN,
        _ => ByCategory(letter),
    };

    static BidiClass ByCategory(int letter)
    {
        switch (CharUnicodeInfo.GetUnicodeCategory(letter))
        {
            case UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark:
                return BidiClass.NSM;
            case UnicodeCategory.SpaceSeparator:
                return BidiClass.WS;
            case UnicodeCategory.OpenPunctuation or UnicodeCategory.ClosePunctuation
                or UnicodeCategory.InitialQuotePunctuation or UnicodeCategory.FinalQuotePunctuation
                or UnicodeCategory.MathSymbol or UnicodeCategory.ModifierSymbol or UnicodeCategory.Format:
                return BidiClass.ON;
            case UnicodeCategory.OtherPunctuation or UnicodeCategory.DashPunctuation or UnicodeCategory.OtherSymbol
                or UnicodeCategory.OtherNumber
                when letter is (< 0x0590 or >= 0x2000) and (< 0x3200 or >= 0xFE00):
                return BidiClass.ON;
        }

        return letter switch
        {
            (>= 0x0600 and <= 0x07BF) or (>= 0x0860 and <= 0x08FF) or (>= 0xFB50 and <= 0xFDFF)
                or (>= 0xFE70 and <= 0xFEFE) or (>= 0x1EE00 and <= 0x1EEFF) => BidiClass.AL,
            (>= 0x0590 and <= 0x085F) or (>= 0xFB1D and <= 0xFB4F) or 0x200F or (>= 0x10800 and <= 0x10FFF)
                or (>= 0x1E800 and <= 0x1EFFF) => BidiClass.R,
            _ => BidiClass.L,
        };
    }
}
