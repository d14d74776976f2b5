/*
 * Shows one pilot as a row of the standings. Build comes first, as it creates the parts that the
 * other methods fill. Pvp_PlayerStats then calls OnReferesh for name, picture and presence, and
 * OnUpadte for place and challenge marks; its update every second calls only the latter. The last
 * place is kept in the row, so that it moves and shows an arrow only on a change.
 */
namespace Kestrova;

/// <summary>A pilot in the standings.</summary>
public sealed class Pvp_PlayerInfo : PilotRow
{
    public const float Height = 44;

    const float ArrowDuration = 3;
    const float AwayAlpha = 0.5f;

    static readonly Font lineFont = new(22, Weight.SemiBold);

    /// <summary>
    /// Stays 0 until the first OnUpadte, which therefore places the row without an arrow.
    /// </summary>
    int rank;
    CanvasGroup m_canvasGroup = null!;
    Text m_rank = null!;
    Text m_playerName = null!;
    Image m_playerIcon = null!;
    Image moveArrow = null!;
    ChallengeMarks challengeMarks = null!;

    /// <summary><paramref name="initialSlot"/> is the place that the list's layout gives the row, from 1.</summary>
    public void Build(int actorNumber, int initialSlot)
    {
        AssignPlayer(actorNumber, initialSlot);
        var colour = IsOwn ? Look.PrimaryText : Look.SecondaryText;
        if (IsOwn)
        {
            Owner.Gradient(Look.Control.Alpha(0.95f), Look.Control.Alpha(0.4f), across: true).Fill();
            Owner.Plate(PlateKind.Plain, Look.Amber).Left(0).Top(0).Bottom(0).Width(4);
        }

        m_canvasGroup = Owner.Add<CanvasGroup>();
        var row = Owner.Row(12).Fill().Pad(20, 0);
        m_rank = row.Text("", Font.Emphasis, colour).Width(18);
        m_playerIcon = row.Box("Picture").Size(34, 34).Add<Image>(image => image.Radius = 17);
        m_playerName = row.Text("", lineFont, colour).Width(0).Grow();
        moveArrow = row.Icon("arrow-up", 24).Hidden();
        challengeMarks = row.ChallengeMarks(26);
    }

    /// <summary>Shows the pilot's name and picture, and whether they are in the room.</summary>
    public void OnReferesh()
    {
        if (Player?.Details is not { } details)
            return;

        m_playerName.Value = Utility.EscapeName(details.name);
        m_playerIcon.Picture = Portrait;
        m_canvasGroup.Alpha = IsHere ? 1 : AwayAlpha;
    }

    /// <summary>Shows the pilot's place and challenges.</summary>
    public void OnUpadte(int newRank)
    {
        if (Player?.ChallengeProgress is { } state)
            challengeMarks.All = state.ChallengeStates;

        if (newRank == rank)
            return;

        // The field still holds the old place here, and a smaller number is better: from 3 to 2
        // gives an upward arrow.
        if (rank > 0)
            ShowMove(newRank < rank);

        rank = newRank;
        m_rank.Value = $"{newRank}";
        MoveTo(newRank, Height);
    }

    void ShowMove(bool isUp)
    {
        moveArrow.Icon = isUp ? "arrow-up" : "arrow-down";
        moveArrow.Colour = isUp ? Look.Good : Look.SecondaryText;
        moveArrow.Owner.Active = true;
        // Drops the pending hide of an earlier move, which would otherwise cut the new arrow's
        // three seconds short.
        CancelCalls();
        After(ArrowDuration, HideMove);
    }

    void HideMove() => moveArrow.Owner.Active = false;
}
