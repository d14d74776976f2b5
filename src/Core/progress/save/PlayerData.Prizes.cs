namespace Kestrova;

public sealed partial class PlayerData
{
    /// In seconds after the end of an event. Progress that went its own way for longer has lost count of what was paid.
    const long Remembered = 90 * 86400;

    static bool IsLongAgo(EventPrize prize) => prize.EventEnd < ServerTime.RealTime - Remembered;

    public void AddPrize(EventPrize prize)
    {
        EventPrizes.RemoveAll(one => one.IsPaid && IsLongAgo(one));
        EventPrizes.Add(prize);
    }

    /// Of progress that gives way to this one. What was paid there alone goes with it, so it is still owed here.
    public void TakePrizes(PlayerData from)
    {
        foreach (var prize in from.EventPrizes.Where(prize => !IsLongAgo(prize) && !EventPrizes.Exists(known => known.pk == prize.pk)).ToArray())
            AddPrize(new() { pk = prize.pk, Name = prize.Name, Description = prize.Description, Reward = prize.Reward, EventEnd = prize.EventEnd });
    }
}
