namespace Kestrova;

/// A pilot of the match, for those who wait for its end: his place, his challenges, and the time that he took.
public sealed class D_Panel_PlayerInageInfoCard : Component
{
    public const float Height = 92;

    const float Gap = 8, Swap = 0.26f, Away = .5f, Flying = .75f;

    int myActorNo, slot, rank;
    CanvasGroup m_canvasGroup = null!;
    Text m_rank = null!, m_timeTakenValue = null!;
    Image m_playerIcon = null!;
    SceneObject m_disconnected = null!;
    Outcomes outcomes = null!;
    Tween? moving;

    PVP_Player? Player => PVP_ChallengesManager.Self.MultiplayerData.Find(myActorNo);

    /// 'number' counts the cards that are there, this one included.
    public void Init(int an, int number)
    {
        (myActorNo, slot) = (an, number);
        var isOwn = an == PVP_ChallengesManager.Self.MultiplayerData.MyActorNumber;
        var colour = isOwn ? Look.Text : Look.Text2;
        Owner.Plate(PlateKind.Plain, isOwn ? Look.Control : Look.Raised).Fill();
        if (isOwn)
            Owner.Plate(PlateKind.Plain, Look.Amber).Left(0).Top(0).Bottom(0).Width(4);
        m_canvasGroup = Owner.Add<CanvasGroup>();
        var row = Owner.Row(24).Fill().Pad(24, 0);
        m_rank = row.Text("", Font.Name, colour).Width(28);
        m_playerIcon = row.Box("Picture").Size(60, 60).Add<Image>(it => it.Radius = 30);
        if (Player?.Details.ctry is { Length: 2 } country)
            row.Country(country.ToUpperInvariant());
        row.Text(Utility.ShownName(Player?.Details.name), Font.PanelTitle, colour).Width(0).Grow();
        m_disconnected = row.Icon("warning", 32).Owner;
        outcomes = row.Outcomes(36);
        m_timeTakenValue = row.Text("", Font.PanelTitle, colour, Align.End).Width(110);
        SetPofilePic();
    }

    public void SetPofilePic() =>
        m_playerIcon.Picture = Player?.Details is { } details ? details.picture ?? Emblem.Find(details.picUrl, myActorNo) : null;

    /// Who still flies is dimmed, unless it is all over.
    public void OnUpdate(int place, bool isDimmedOffBG)
    {
        if (Player?.GameState is { } state)
        {
            outcomes.All = state.Outcomes;
            m_timeTakenValue.Value = StaticDataFinder.GetTimeRemainingText(state.TotalTimeTaken, true);
        }
        var isHere = PhotonManager.IsPlayerActive(myActorNo) || PhotonManager.IsOfflineMode;
        m_disconnected.Active = !isHere;
        m_canvasGroup.Alpha = !isHere ? Away : isDimmedOffBG || !outcomes.All.Contains(TaskState.Now) ? 1 : Flying;
        if (place != rank)
            MoveTo(place);
    }

    void MoveTo(int place)
    {
        rank = place;
        m_rank.Value = $"{place}";
        var (from, to) = (Owner.LocalPosition.Y, (place - slot) * (Height + Gap));
        moving?.Kill();
        moving = new(Owner, Swap, t => Owner.LocalPosition = new(0, from + (to - from) * t, 0)) { Curve = Motion.Settle, RealTime = true };
    }
}
