namespace Kestrova;

/// The next day of the calendar.
sealed class HomeDailyReward : HomeRow
{
    public override bool IsThere => false;
    protected override string State => "";
    protected override string Verb => "";

    protected override void Act() { }
}
