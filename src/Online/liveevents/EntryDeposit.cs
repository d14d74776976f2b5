namespace Kestrova;

/// The price of a live event until the player has landed there once. It is saved together with the payment, so it also comes back when the
/// game was closed meanwhile.
public static class EntryDeposit
{
    static PaidEntry? Paid { get => PersistentDataManager.playerData?.PaidEntry; set => PersistentDataManager.playerData?.PaidEntry = value; }

    public static bool IsFor(EventData one) => Paid != null && Paid.pk == one.league?.id;

    /// False when he can't pay.
    public static bool Pay(EventData entered)
    {
        if (IsFor(entered))
            return true;
        var (needs, league) = (entered.modeData, entered.league!);
        using var _ = PersistentDataManager.SaveTogether();
        PayBackWhenClosed();   // the last one may have closed before his eyes
        if (!PersistentDataManager.TryPurchase(needs.CurrencyType, needs.Cost, "EVENT", "EVENT_COST", 1))
            return false;
        Paid = new()
        {
            pk = league.id, Currency = needs.CurrencyType, Amount = needs.Cost, EntryCloses = league.endTimeStamp - (long)needs.BufferTimeBeforeEventFinish,
        };
        return true;
    }

    /// Paid with another machine, from the same progress as here: he flies with this one, too, and pays once.
    public static void TakeOver(PlayerData there)
    {
        if (Paid != null || there.PaidEntry is not { } paid || paid.EntryCloses <= ServerTime.RealTime)
            return;
        using var _ = PersistentDataManager.SaveTogether();
        PersistentDataManager.AdjustCurrency($"{paid.Currency}", -paid.Amount);
        Paid = paid;
    }

    /// Nobody can enter it any more.
    public static void PayBack(EventData closed)
    {
        if (!IsFor(closed))
            return;
        closed.IsPaidOnce = false;
        PayBack();
    }

    /// By the clock of the services, which may not list it any more.
    public static void PayBackWhenClosed()
    {
        if (Paid?.EntryCloses <= HV_ServerLayer.TimeInSeconds)
            PayBack();
    }

    /// He has landed.
    public static void Spend(EventData flown)
    {
        if (IsFor(flown))
            Paid = null;
    }

    static void PayBack()
    {
        using var _ = PersistentDataManager.SaveTogether();
        PersistentDataManager.AdjustCurrency($"{Paid!.Currency}", Paid.Amount);
        Paid = null;
    }
}
