namespace Kestrova;

partial class Pvp_PlayerStats
{
    SceneObject rows = null!;
    SceneObject change = null!;
    Image arrow = null!;
    Text words = null!;

    protected override void OnCreated()
    {
        rows = Owner.Column(0).Named("Rows");
        change = Owner.Parent!.Glass("Change", Look.Good).Top(182).Hidden();
        change.Get<Plate>()!.IsSolid = false;
        var row = change.Row(12);
        arrow = row.Icon("arrow-up", 30, Look.Good);
        words = row.Text("", new(22, Weight.SemiBold));
    }

    Pvp_PlayerInfo AddRow(int an) => rows.Box($"{an}").Height(Pvp_PlayerInfo.Height).Add<Pvp_PlayerInfo>(row => row.Build(an, rows.Children.Count));

    void Announce(string text, bool isBetter)
    {
        arrow.Icon = isBetter ? "arrow-up" : "arrow-down";
        arrow.Colour = isBetter ? Look.Good : Look.Text2;
        words.Value = text;
        change.Get<Plate>()!.Colour = arrow.Colour;
        change.Active = true;
        Motion.Fade(change);
        CancelCall(ResetPlayerPos);
        After(MessageDuration, ResetPlayerPos);
    }

    void ResetPlayerPos() => Motion.Leave(change, () => change.Active = false);
}
