namespace Kestrova;

public sealed partial class PlayerData
{
    /// Longer than any machine could still ask for a payment.
    const int PaidPrizesKept = 60;

    public void AddPrize(EventPrize prize)
    {
        EventPrizes.Add(prize);
        if (EventPrizes.Count(one => one.IsPaid) > PaidPrizesKept)
            EventPrizes.Remove(EventPrizes.Find(one => one.IsPaid)!);
    }

    /// Of progress that gives way to this one. What was paid there alone goes with it, so it is still owed here.
    public void TakePrizes(PlayerData from)
    {
        foreach (var prize in from.EventPrizes.Where(prize => !EventPrizes.Exists(known => known.pk == prize.pk)).ToArray())
            AddPrize(new() { pk = prize.pk, Name = prize.Name, Description = prize.Description, Reward = prize.Reward });
    }
}
