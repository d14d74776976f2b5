namespace Kestrova;

/// <summary>A pilot's card for players who wait for the end of a match: place, challenges, and the time taken.</summary>
public sealed class D_Panel_PlayerInageInfoCard : PilotRow
{
    public const float Height = 92;

    const float Gap = 8;
    const float AwayAlpha = 0.5f;
    const float FlyingAlpha = 0.75f;

    int rank;
    CanvasGroup m_canvasGroup = null!;
    Text m_rank = null!;
    Text m_timeTakenValue = null!;
    Image m_playerIcon = null!;
    SceneObject m_disconnected = null!;
    ChallengeMarks challengeMarks = null!;

    /// <param name="actorNumber">The pilot's number in the match.</param>
    /// <param name="initialSlot">The place that the list's layout gives the card, from 1.</param>
    public void Init(int actorNumber, int initialSlot)
    {
        AssignPlayer(actorNumber, initialSlot);
        var colour = IsOwn ? Look.PrimaryText : Look.SecondaryText;
        Owner.Plate(PlateKind.Plain, IsOwn ? Look.Control : Look.Raised).Fill();
        if (IsOwn)
            Owner.Plate(PlateKind.Plain, Look.Amber).Left(0).Top(0).Bottom(0).Width(4);

        m_canvasGroup = Owner.Add<CanvasGroup>();
        var row = Owner.Row(24).Fill().Pad(24, 0);
        m_rank = row.Text("", Font.Large, colour).Width(28);
        m_playerIcon = row.Box("Picture").Size(60, 60).Add<Image>(image => image.Radius = 30);
        if (Player?.Details.ctry is { Length: 2 } country)
            row.Country(country.ToUpperInvariant());

        row.Text(Utility.EscapeName(Player?.Details.name), Font.PanelTitle, colour).Width(0).Grow();
        m_disconnected = row.Icon("warning", 32).Owner;
        challengeMarks = row.ChallengeMarks(36);
        m_timeTakenValue = row.Text("", Font.PanelTitle, colour, Align.End).Width(110);
        SetPofilePic();
    }

    public void SetPofilePic() => m_playerIcon.Picture = Portrait;

    /// <summary>Shows the pilot's place and progress. Dims the card while the pilot flies; <paramref name="isDimmedOffBG"/> prevents that.</summary>
    public void OnUpdate(int newRank, bool isDimmedOffBG)
    {
        if (Player?.ChallengeProgress is { } state)
        {
            challengeMarks.All = state.ChallengeStates;
            m_timeTakenValue.Value = StaticDataFinder.GetTimeRemainingText(state.TotalTimeTaken);
        }

        m_disconnected.Active = !IsHere;
        m_canvasGroup.Alpha = GetAlpha(isDimmedOffBG);
        if (newRank == rank)
            return;

        rank = newRank;
        m_rank.Value = $"{newRank}";
        MoveTo(newRank, Height + Gap);
    }

    float GetAlpha(bool isNeverDimmed)
    {
        if (!IsHere)
            return AwayAlpha;

        var isFlying = challengeMarks.All.Contains(ChallengeState.Current);
        return isFlying && !isNeverDimmed ? FlyingAlpha : 1;
    }
}
