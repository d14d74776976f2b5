namespace Kestrova;

/// <summary>What the player has paid for a live event in which they haven't landed yet. Its key is the event.</summary>
public sealed class PaidEntry : BasePlayerData
{
    public CurrencyType Currency;
    public int Amount;

    /// <summary>In seconds since 1970.</summary>
    public long EntryCloses;
}
