namespace Kestrova;

/// <summary>What the player has of a currency.</summary>
public sealed class PlayerCurrencyData : BasePlayerData
{
    public int currencyAmount;

    public PlayerCurrencyData() => pk = nameof(CurrencyType.Standard);

    public PlayerCurrencyData(string pk, int amount)
    {
        this.pk = pk;
        currencyAmount = amount;
    }

    /// <summary>Stays within what a balance can hold.</summary>
    public void Add(int amount) =>
        currencyAmount = (int)Math.Clamp((long)currencyAmount + amount, int.MinValue, int.MaxValue);
}
