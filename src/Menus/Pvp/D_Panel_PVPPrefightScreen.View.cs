namespace Kestrova;

[InitializedAtStart]
partial class D_Panel_PVPPrefightScreen
{
    const float ContentTop = 120;
    const float BarHeight = 136;
    const float PotRight = 480;

    PrefightScreenCashMachineController m_CashAnimationController = null!;
    Text m_TimeRemaining = null!;
    Text matchSummaryLabel = null!;
    Text potLabel = null!;
    Text state = null!;

    /// <summary>Null in matches without a pot.</summary>
    Text? wagerTitle;
    IconAmount? wager;

    Button m_WagerBtn = null!;
    Button m_PlayMatchBtn = null!;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var screen = o.Add<D_Panel_PVPPrefightScreen>(s => s.Title = "Wager_Title");
        o.Screen();
        o.Box("Backdrop").Fill().Add<Backdrop>(b => b.DimOpacity = 0.6f);
        var page = o.Page();
        screen.BuildHead(page);
        var seats = page.Row(Look.Gap, Align.Stretch).Named("Seats").Top(ContentTop + 120).Bottom(Look.Margin + BarHeight + Look.Gap);
        for (var i = 0; i < MaxPlayers; i++)
            screen.cards.Add(PlayerCardData.Build(seats, isFriendMatch: false).Hidden());

        screen.cards.ForEach(card => card.IsStakeCountedFor = screen.m_CashAnimationController.isCountingDone);
        screen.BuildBar(page.Panel().Named("Bar").Left(Look.Margin).Right(Look.Margin).Bottom(Look.Margin).Height(BarHeight));
    });

    void BuildHead(SceneObject page)
    {
        var words = page.Column(gap: 0).Left(Look.Margin).Top(ContentTop + 8);
        matchSummaryLabel = words.Text("", Font.Large).Named("Table");
        words.Text(LocalizationPlatform.FormatText("Wager_Shares", string.Join(", ", Match.m_PVPCurrentFightData?.WagerWinPercentageList ?? [])), Font.Label, Look.SecondaryText);

        var row = page.Row(20).Named("Pot").Right(PotRight).Top(ContentTop + 8);
        potLabel = row.Text("", Font.Label, Look.SecondaryText);
        row.Icon(Utility.GetCurrencySprite(Pot.Currency), 48);
        var sum = row.Text("", Font.Number).Named("Sum");
        m_CashAnimationController = row.Add<PrefightScreenCashMachineController>(machine =>
        {
            machine.Counter = sum;
            machine.MyActorNumber = MultiplayerData.MyActorNumber;
            machine.onCountingComplete = OnCountingComplete;
        });

        var clock = page.Row(40).Named("Clock").Right(Look.Margin).Top(ContentTop + 8);
        clock.Text("Match_StartsIn", Font.Label, Look.SecondaryText);
        m_TimeRemaining = clock.Text("", Font.Number, Look.Amber).Named("Time");
    }

    void BuildBar(SceneObject bar)
    {
        var row = bar.Row().Grow();
        if (Pot.IsActive)
        {
            var words = row.Column(gap: 0);
            wagerTitle = words.Text("Wager_Yours", Font.PanelTitle);
            var purse = words.Row(10);
            purse.Text("Wager_Purse", Font.Label, Look.SecondaryText);
            HUDCurrencyAnimtion.Build(purse, Font.Label).OnInitialized(Pot.Currency);   // shows the balance
            wager = row.IconAmount(Utility.GetCurrencySprite(Pot.Currency), Utility.FormatAmount(Pot.Price), Font.Title).Named("Wager");
        }

        state = row.Text("", Font.Emphasis, Look.SecondaryText, Align.End).Named("State").Grow();
        var leaveButton = row.Button("Label_Leave", "exit", key: Key.Escape).Height(80);
        leaveButton.NeverTakesFocusFirst = true;
        leaveButton.Clicked = Leave;
        m_PlayMatchBtn = row.Button("Match_Ready").Height(80);
        m_PlayMatchBtn.Clicked = ReadyToFight;
        m_WagerBtn = row.Button("Match_Ready", kind: ButtonKind.Main, key: Key.Enter).Named("Stake").Height(80);
        m_WagerBtn.Font = Font.PanelTitle;
        m_WagerBtn.Tip = "Wager_Tip";
        m_WagerBtn.Clicked = ApplyWagerCost;
        m_WagerBtn.IconAndAmount = (Utility.GetCurrencySprite(Pot.Currency), Utility.FormatAmount(Pot.Price));
    }

    protected override void ShowPilots()
    {
        if (HasWagered && !IsReady)
            ReadyToFight();   // after a wager there is no button for it

        foreach (var pilot in MultiplayerData.Players.Where(player => !player.Details.IsEmpty))
        {
            var stake = Pot.GetWageredAmount(pilot.ActorNumber);
            var isReady = pilot.Triggers.IsTriggerSet(PVP_PlayerTriggers.eTriggers.ReadyToPlay);
            if (stake > 0)
                m_CashAnimationController.AddActorForAnimation(pilot.ActorNumber, stake);

            CardOf(pilot.ActorNumber)?.OnPrefight(pilot.Details, stake > 0, isReady);
        }

        m_CashAnimationController.KeepOnly(Pot.HasWagered);
        matchSummaryLabel.Value = LocalizationPlatform.FormatText("Wager_Table", $"{Match.NumberOfChallenges}", $"{cards.Count(card => card.ActorNo > 0)}");
        potLabel.Value = Match.HasAllPlayerWager() && !m_CashAnimationController.isAnimationPending() ? "l_ALL_IN" : "Wager_Pot";
        ShowChoice();
    }

    /// <summary>Shows the buttons. A player who can't wager, or doesn't want to, can still fly.</summary>
    void ShowChoice()
    {
        var isOpen = nextScreenTime == null && !IsReady && !HasWagered;
        var canPay = Pot.IsActive && PersistentDataManager.CanPurchase(Pot.Currency, Pot.Price);
        m_WagerBtn.Owner.Active = isOpen && canPay;
        m_PlayMatchBtn.Owner.Active = isOpen;
        m_PlayMatchBtn.Usable = IsHost || !hasMemberLeft;
        m_PlayMatchBtn.Label = canPay ? "Wager_Without" : "Match_Ready";
        m_PlayMatchBtn.Kind = canPay ? ButtonKind.Normal : ButtonKind.Main;
        m_PlayMatchBtn.Key = canPay ? Key.W : Key.Enter;
        ShowWager(HasWagered || (isOpen && canPay));
        state.Value = GetState(isOpen);
    }

    string GetState(bool isOpen)
    {
        if (nextScreenTime != null)
            return "Match_Begins";

        return isOpen ? "" : "Lable_WaitingOpp";
    }

    /// <summary>Shows the player's wager, also while they can still decide. Says so when they fly without one.</summary>
    void ShowWager(bool isShown)
    {
        wagerTitle?.Value = isShown ? "Wager_Yours" : "Wager_Without";
        wager?.Owner.Active = isShown;
    }

    void OnCountingComplete(int actor)
    {
        cards.ForEach(card => card.OnCountingComplete(actor));
        areCardsOutdated = true;
    }
}
