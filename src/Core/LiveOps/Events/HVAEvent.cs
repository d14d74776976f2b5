namespace Kestrova;

/// <summary>One event for the maker's analytics: 26 numbered values, and how an amount of money changed. The event log says what the values are.</summary>
public sealed class HVAEvent(string name)
{
    public const int HVA_Lenght = 26;

    readonly string[] slots = [.. Enumerable.Repeat("", HVA_Lenght)];
    readonly List<string> facts = [];
    string currencyName = "";
    string currencyValue = "";
    string accountBalance = "";
    string money = "";

    public string Name { get; set; } = name;

    /// <summary>Sets a value that the event log doesn't mention.</summary>
    public object this[int slot]
    {
        set => slots[slot] = $"{value}".Replace(';', ',');   // ';' separates the values
    }

    /// <summary><paramref name="logText"/> stands in the log in place of the value.</summary>
    public HVAEvent Put(int slot, string label, object? value, string? logText = null)
    {
        this[slot] = value ?? "";
        if ((logText ?? slots[slot]) is { Length: > 0 } text)
            facts.Add($"{label} {text}".TrimStart());

        return this;
    }

    public HVAEvent Put(int slot, string label, bool value) => Put(slot, label, Code(value), value ? "yes" : "no");

    public static int Code(bool value) => (int)(value ? HVENUM.YES : HVENUM.NO);

    /// <summary>Leaves out of the log what was put so far.</summary>
    public HVAEvent ClearLogText()
    {
        facts.Clear();
        return this;
    }

    /// <summary>Writes a change of money and the balance after it into the event. A later call replaces this one.</summary>
    public HVAEvent AccountBalance(CurrencyType currency, int change)
    {
        var balance = PersistentDataManager.GetCurrencyOwned($"{currency}");
        currencyName = $"{(int)Enum.Parse<HVENUM>($"{currency}")}";
        currencyValue = $"{Math.Abs((long)change)}";
        accountBalance = $"{balance}";
        money = $"{currency} {change:+0;-0}, owns {balance}";
        return this;
    }

    public void Send()
    {
        HVPluginsCPPManager.SendHVAEvent(Name, string.Join(';', slots), currencyName, currencyValue, accountBalance);
        EventLog.Write(Name is "" or ['_', ..] ? "Mission" + Name : Name, [.. facts, money]);   // rewards of missions outside the campaign lack the name of a campaign
    }
}
