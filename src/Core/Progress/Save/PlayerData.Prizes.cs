namespace Kestrova;

public sealed partial class PlayerData
{
    /// <summary>
    /// Seconds for which a paid prize is kept after the end of its event. Later only its key is kept, since another of the player's machines may
    /// still think that the prize is owed.
    /// </summary>
    const long PrizeRetentionDuration = 90 * TimeSpan.SecondsPerDay;

    /// <summary>
    /// Whether the prize, or any prize of the payment, with this key was owed at any time. The prizes of the payment "KEY" have the keys "KEY_0",
    /// "KEY_1" and so on.
    /// </summary>
    public bool KnowsPrize(string key) =>
        EventPrizes.Select(prize => prize.pk).Concat(OldPrizes ?? []).Any(known => known == key || known.StartsWith(key + "_"));

    public void AddPrize(EventPrize prize)
    {
        ArchiveOldPrizes();
        EventPrizes.Add(prize);
    }

    void ArchiveOldPrizes()
    {
        var old = EventPrizes.FindAll(prize => prize.IsPaid && prize.EventEnd < ServerTime.RealTime - PrizeRetentionDuration);
        if (old.Count == 0)
            return;

        OldPrizes ??= [];
        OldPrizes.AddRange(old.Select(prize => prize.pk));
        EventPrizes.RemoveAll(old.Contains);
    }

    /// <summary>
    /// Adds the prizes that only the replaced progress has. They count as owed even if they were paid there, since that payment is lost with
    /// it. Only prizes paid long ago stay paid.
    /// </summary>
    public void MergePrizes(PlayerData previous)
    {
        previous.ArchiveOldPrizes();
        foreach (var prize in previous.EventPrizes.Where(prize => !KnowsPrize(prize.pk)).ToArray())
            AddPrize(new()
            {
                pk = prize.pk,
                Name = prize.Name,
                Description = prize.Description,
                Picture = prize.Picture,
                Reward = prize.Reward,
                EventEnd = prize.EventEnd,
            });

        if (previous.OldPrizes is { } old)
            OldPrizes = [.. old.Union(OldPrizes ?? [])];
    }
}
