namespace Kestrova;

/// What the player has paid for a live event in which they haven't landed yet. Its key is the event.
public sealed class PaidEntry : BasePlayerData
{
    public CurrencyType Currency;
    public int Amount;

    /// In seconds since 1970.
    public long EntryCloses;
}
