namespace Kestrova;

/// The mission that is there for one day.
sealed class HomeDailyMission : HomeRow
{
    public override bool IsThere => false;
    protected override string State => "";
    protected override string Verb => "";

    protected override void Act() { }
}
