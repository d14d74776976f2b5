/*
 * Builds what the standings show: a column that AddRow extends by one row for a player, and a
 * notice, hidden at first, that Announce fills and shows for MessageDuration seconds.
 */
namespace Kestrova;

partial class Pvp_PlayerStats
{
    SceneObject rows = null!;
    SceneObject rankNotice = null!;
    Image arrow = null!;
    Text words = null!;

    protected override void OnCreated()
    {
        rows = Owner.Column(gap: 0).Named("Rows");
        rankNotice = Owner.Parent!.Glass("Change", Look.Good).Top(182).Hidden();
        rankNotice.Get<Plate>()!.CatchesPointer = false;
        var row = rankNotice.Row(12);
        arrow = row.Icon("arrow-up", 30, Look.Good);
        words = row.Text("", new(22, Weight.SemiBold));
    }

    /// <summary>
    /// The new box already counts among the children when Build runs, so the count is the row's own
    /// slot: 1 for the first.
    /// </summary>
    Pvp_PlayerInfo AddRow(int actorNumber) => rows.Box($"{actorNumber}").Height(Pvp_PlayerInfo.Height)
        .Add<Pvp_PlayerInfo>(row => row.Build(actorNumber, rows.Children.Count));

    void Announce(string text, bool isBetter)
    {
        arrow.Icon = isBetter ? "arrow-up" : "arrow-down";
        arrow.Colour = isBetter ? Look.Good : Look.SecondaryText;
        words.Value = text;
        rankNotice.Get<Plate>()!.Colour = arrow.Colour;
        rankNotice.Active = true;
        Motion.FadeIn(rankNotice);
        // A second notice within the time restarts it; the earlier call would hide the new text
        // too soon.
        CancelCall(ResetPlayerPos);
        After(MessageDuration, ResetPlayerPos);
    }

    /// <summary>Hides the notice about the player's new place.</summary>
    void ResetPlayerPos() => Motion.Leave(rankNotice, () => rankNotice.Active = false);
}
