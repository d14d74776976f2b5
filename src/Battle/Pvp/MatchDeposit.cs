namespace Kestrova;

/// <summary>
/// The price of a match that hasn't begun. It is saved together with the payment, so it comes back whether the player leaves, closes the window, or
/// the game crashes.
/// </summary>
public static class MatchDeposit
{
    /// <summary>Takes the price from the player. False when they can't pay.</summary>
    public static bool Pay(CurrencyType type, int amount)
    {
        using var _ = PersistentDataManager.SaveTogether();
        if (!PersistentDataManager.TryPurchase(type, amount, "", "", 0))
            return false;

        PersistentDataManager.playerData!.MatchDeposit.Add(new($"{type}", amount));
        return true;
    }

    public static void PayBack()
    {
        if (PersistentDataManager.playerData is not { MatchDeposit: { Count: > 0 } paid })
            return;

        using var _ = PersistentDataManager.SaveTogether();
        foreach (var part in paid)
            PersistentDataManager.AdjustCurrency(part.pk, part.currencyAmount);

        paid.Clear();
    }

    /// <summary>Keeps the price, as the match has begun.</summary>
    public static void Spend()
    {
        if (PersistentDataManager.playerData is not { MatchDeposit: { Count: > 0 } paid })
            return;

        paid.Clear();
        PersistentDataManager.SavePlayerData();
    }
}
