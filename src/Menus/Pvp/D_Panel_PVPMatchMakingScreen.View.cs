namespace Kestrova;

[InitializedAtStart]
partial class D_Panel_PVPMatchMakingScreen
{
    const float ContentTop = 120;
    const float BarHeight = 136;
    const float SeatsBottom = Look.Margin + BarHeight + Look.Gap;
    const float CodeHeight = 288;
    const float CodeWidth = 1200;
    const float MoveTime = 0.7f;
    const float FadeTime = 0.3f;

    Text status = null!;
    Text note = null!;
    Text time = null!;
    Text hostStarts = null!;
    Button startButton = null!;
    Button? extendButton;

    /// <summary>The number of visible seats.</summary>
    int visibleSeatCount;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o => o.Add<D_Panel_PVPMatchMakingScreen>().Build());

    void Build()
    {
        Title = IsPlayWithFriends ? "Match_WithFriend" : "Label_Online";
        Owner.Screen();
        Owner.Box("Backdrop").Fill().Add<Backdrop>(b => b.DimOpacity = 0.6f);
        var page = Owner.Page();
        BuildBar(page.Panel().Named("Bar").Left(Look.Margin).Right(Look.Margin).Bottom(Look.Margin).Height(BarHeight));
        var top = IsPlayWithFriends ? BuildRoom(page) : BuildHead(page);
        var seats = page.Box("Seats").Left(Look.Margin).Right(Look.Margin).Top(top).Bottom(SeatsBottom);
        for (var i = 0; i < MaxPlayers; i++)
            cards.Add(PlayerCardData.Build(seats, IsPlayWithFriends).Top(0).Bottom(0).Hidden());

        Reveal(IsPlayWithFriends ? MaxPlayers : 1, isMoving: false);
    }

    /// <summary>Builds the screen anew for a player who has lost their friends and now waits for strangers.</summary>
    public void RestartPanel()
    {
        Utility.DestroyTransformChild(Owner);
        cards.Clear();
        visibleSeatCount = 0;
        extendButton = null;
        Build();
        Q_StateManager.OnScreenChange.Raise(Name, "");   // updates the title
    }

    float BuildHead(SceneObject page)
    {
        var words = page.Column(gap: 0).Left(Look.Margin).Top(ContentTop + 8);
        words.Text("Match_Pilots", Font.Large);
        words.Text("Match_About", Font.Label, Look.SecondaryText);
        var clock = page.Row(40).Named("Clock").Right(Look.Margin).Top(ContentTop + 8);
        clock.Text("Match_StartsIn", Font.Label, Look.SecondaryText);
        time = clock.Text("", Font.Number, Look.Amber).Named("Time");
        return ContentTop + 120;
    }

    float BuildRoom(SceneObject page)
    {
        var room = page.Panel("Match_Code").Left(Look.Margin).Top(ContentTop).Size(CodeWidth, CodeHeight);
        RoomCodePanel.Build(room).Show(Session!.RoomCode);
        room.IconText("info", "Match_TellCode");
        var clock = page.Panel("Match_StartsIn").Right(Look.Margin).Top(ContentTop).Size(1920 - 2 * Look.Margin - Look.Gap - CodeWidth, CodeHeight);
        var row = clock.Row(32);
        time = row.Text("", Font.Number, Look.Amber).Named("Time");
        row.Paragraph("Match_OrWhenFull").Grow();
        clock.FlexibleSpace();
        extendButton = clock.Button("Match_MoreTime", "timer", key: Key.T).Height(64);
        extendButton.Clicked = OnTimerExtend;
        return ContentTop + CodeHeight + Look.Gap;
    }

    void BuildBar(SceneObject bar)
    {
        var row = bar.Row(16).Grow();
        var words = row.Column(gap: 0).Grow();
        status = words.Text("", Font.PanelTitle).Named("Status");
        note = words.Text("", Font.Label, Look.SecondaryText).Named("Note");
        hostStarts = row.Text("", Font.Emphasis, Look.SecondaryText).Named("HostStarts");
        var leaveButton = row.Button("Label_Leave", "exit", key: Key.Escape).Height(80);
        leaveButton.NeverTakesFocusFirst = true;
        leaveButton.Clicked = Leave;
        startButton = row.Button("Match_StartNow", kind: ButtonKind.Main, key: Key.Enter).Size(424, 80);
        startButton.Font = Font.PanelTitle;
        startButton.Clicked = GoToPrefightScreen;
    }

    /// <summary>Shows more seats; the row stays centred.</summary>
    void Reveal(int seatCount, bool isMoving)
    {
        while (visibleSeatCount < seatCount)
        {
            ShowSeat(cards[visibleSeatCount], isMoving);
            visibleSeatCount++;
        }

        for (var i = 0; i < visibleSeatCount; i++)
        {
            var seat = cards[i].Owner;
            var to = new Vector3((i - (visibleSeatCount - 1) / 2f) * (PlayerCardData.Width + Look.Gap), 0, 0);
            var from = isMoving && seat.LocalPosition != default ? seat.LocalPosition : to;
            seat.LocalPosition = from;
            _ = new Tween(seat, MoveTime, t => seat.LocalPosition = Vector3.Lerp(from, to, t)) { RealTime = true };
        }
    }

    static void ShowSeat(PlayerCardData card, bool isFading)
    {
        card.OnInitializedMatchMaking();
        var group = card.Owner.GetOrAdd<CanvasGroup>();
        if (isFading)
            _ = new Tween(card.Owner, FadeTime, t => group.Alpha = t) { RealTime = true };
    }

    /// <summary>
    /// Shows the members of the room on their cards. A member who has lost their connection keeps their card. While the player's own connection
    /// is lost, nothing changes.
    /// </summary>
    protected override void ShowPilots()
    {
        if (PhotonManager.Instance?.Room is not { } room)
            return;

        foreach (var card in cards.Where(card => card.ActorNo > 0 && room.Find(card.ActorNo) == null))
            card.OnInitializedMatchMaking();   // shows a free seat

        foreach (var member in room.Members)
            if (MultiplayerData.Find(member.Number)?.Details is { IsEmpty: false } details && CardOf(member.Number) is { } card)
                card.OnMatchMakingPopulate(details);

        var lastTaken = cards.FindLastIndex(card => card.ActorNo > 0);
        Reveal(Math.Min(MaxPlayers, lastTaken + 2), isMoving: true);   // up to the free seat after it
        Refresh();
    }

    void Refresh()
    {
        var isInRoom = PhotonManager.IsUserConnectedToRoom;
        var memberCount = PhotonManager.UsersConnectedInRoom;
        var searchText = Session?.InfoText ?? (IsPlayWithFriends ? "Label_WaitFriend" : "Label_LokingOpp");
        status.Value = isInRoom ? LocalizationPlatform.FormatText("Match_AreHere", $"{memberCount}", $"{MaxPlayers}") : searchText;
        note.Value = GetPriceNote(isInRoom);
        startButton.Owner.Active = IsHost && memberCount > 1;
        hostStarts.Value = IsPlayWithFriends && isInRoom && !IsHost ? LocalizationPlatform.FormatText("Match_HostStarts", Utility.EscapeName(PhotonManager.MasterNickName)) : "";
        extendButton?.Usable = IsHost && CountDown != null && TimerExtendCount < MAX_TIMER_EXTEND_COUNT;
        time.Value = TimeLeft;
    }

    /// <summary>Tells what becomes of the entry fee.</summary>
    static string GetPriceNote(bool isInRoom)
    {
        if (!IsPaid)
            return isInRoom ? "" : "Match_NotPaidYet";

        return IsPlayWithFriends && isInRoom ? "Match_SeatIsLost" : "Match_SeatIsPaidBack";
    }
}
