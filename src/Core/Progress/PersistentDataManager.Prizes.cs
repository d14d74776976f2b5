namespace Kestrova;

/// <summary>
/// What live events owe the player. It is part of the progress: the player finds it on each of their machines, once, and nobody else who
/// plays here can take it.
/// </summary>
public static partial class PersistentDataManager
{
    public static List<EventPrize> OwedPrizes => playerData?.EventPrizes.FindAll(prize => !prize.IsPaid) ?? [];

    /// <summary>Whether the prize, or any prize of the payment, with this key was owed at any time.</summary>
    public static bool KnowsPrize(string key) => LoadedPlayerData.KnowsPrize(key);

    /// <summary>Adds all prizes of a payment at once.</summary>
    public static void AddOwedPrizes(IEnumerable<EventPrize> prizes)
    {
        foreach (var prize in prizes)
            LoadedPlayerData.AddPrize(prize);

        SavePlayerData();
    }

    /// <summary>Doesn't save: the caller does, when it gives the prize.</summary>
    public static void NotePrizePaid(string? prizeKey) => LoadedPlayerData.EventPrizes.Find(prize => prize.pk == prizeKey)?.IsPaid = true;
}
