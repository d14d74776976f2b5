namespace Kestrova;

/// <summary>
/// Keeps the price of a live event until the player has landed there once; without a flight, it is paid back. The deposit is saved together with
/// the payment, so it comes back even if the game is closed in between.
/// </summary>
public static class EntryDeposit
{
    static PaidEntry? Paid { get => PersistentDataManager.playerData?.PaidEntry; set => PersistentDataManager.playerData?.PaidEntry = value; }

    public static bool IsFor(EventData liveEvent) => Paid != null && Paid.pk == liveEvent.league?.id;

    /// <summary>Pays for an event. False if the player can't afford it.</summary>
    public static bool Pay(EventData liveEvent)
    {
        if (IsFor(liveEvent))
            return true;

        var modeData = liveEvent.modeData;
        var league = liveEvent.league!;
        using var _ = PersistentDataManager.SaveTogether();
        PayBackWhenClosed();   // the previous event may have closed while the player was looking
        if (!PersistentDataManager.TryPurchase(modeData.CurrencyType, modeData.Cost, "EVENT", "EVENT_COST", 1))
            return false;

        Paid = new()
        {
            pk = league.id, Currency = modeData.CurrencyType, Amount = modeData.Cost, EntryCloses = league.endTimeStamp - (long)modeData.BufferTimeBeforeEventFinish,
        };
        return true;
    }

    /// <summary>Takes over an entry that another machine has paid from the same progress: the player pays once and can fly on both.</summary>
    public static void TakeOver(PlayerData remoteSave)
    {
        if (Paid != null || remoteSave.PaidEntry is not { } paid || paid.EntryCloses <= ServerTime.RealTime)
            return;

        using var _ = PersistentDataManager.SaveTogether();
        PersistentDataManager.AdjustCurrency($"{paid.Currency}", -paid.Amount);
        Paid = paid;
    }

    /// <summary>Pays the price back when the event can no longer be entered.</summary>
    public static void PayBack(EventData liveEvent)
    {
        if (!IsFor(liveEvent))
            return;

        liveEvent.IsPaidOnce = false;
        PayBack();
    }

    /// <summary>Pays the price back once the entry has closed by the services' clock, even if they no longer list the event.</summary>
    public static void PayBackWhenClosed()
    {
        if (Paid?.EntryCloses <= HV_ServerLayer.TimeInSeconds)
            PayBack();
    }

    /// <summary>Keeps the price for good, since the player has landed.</summary>
    public static void Spend(EventData liveEvent)
    {
        if (IsFor(liveEvent))
            Paid = null;
    }

    static void PayBack()
    {
        using var _ = PersistentDataManager.SaveTogether();
        PersistentDataManager.AdjustCurrency($"{Paid!.Currency}", Paid.Amount);
        Paid = null;
    }
}
