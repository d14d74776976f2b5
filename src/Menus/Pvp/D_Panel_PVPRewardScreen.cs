namespace Kestrova;

/// <summary>The prizes of a match, card by card. Each is counted into the purse in the header.</summary>
[InitializedAtStart]
public sealed class D_Panel_PVPRewardScreen : PrizeScreen
{
    /// <summary>Seconds between the end of one card and the beginning of the next.</summary>
    const float CardPause = 0.3f;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + PVP_MultiplayerData.GetScreenName(eScreen.Rewards), o =>
    {
        var screen = o.Add<D_Panel_PVPRewardScreen>();
        screen.Build(o);
        screen.Heading.Outcome();
        if (screen.HasShare)
            screen.PrizeArea.Box("Pot").Width(PotWidth);   // room for the share of the pot, which the next screen shows

        screen.cards = screen.BuildCards();
        screen.cards.ForEach(card => card.Owner.Add<CanvasGroup>(group => group.Alpha = 0));
    });

    List<PVP_RewardCard> cards = null!;

    bool HasShare => Prize is { PotWinnings: > 0 };

    protected override int GetUnseenAmount(CurrencyType type) => (type == Pot.Currency ? Prize?.PotWinnings ?? 0 : 0)
        + (Prize?.Rewards.OfType<CurrencyRewardItem>().Where(item => item._currencyType == type).Sum(item => item._quantity) ?? 0);

    protected override void OnStarted()
    {
        if (PhotonManager.IsInitialized)
            PhotonManager.Quit();

        if (PVP_ChallengesManager.Self.m_PVPCurrentFightData is { } rules)
            RudidWeaponManager.OnSetUnitEvent.Raise(ModelType.Zuvez, $"{rules.m_eRudidEnum}");

        base.OnStarted();
    }

    protected override Steps Play()
    {
        foreach (var card in cards)
        {
            Motion.Enter(card.Owner);
            card.PlayTextAnim();
            PlaySound(card.Item);
            yield return RealSeconds(PVP_RewardCard.AnimationTime);
            if (FindCounter(card.Currency) is { } counter)
            {
                CurrencyTween.Play(card.Currency, to: counter.GetCoinTrans, card.Coins, from: card.OffsetFromCentre);
                yield return RealSeconds(CurrencyTween.FlightTime);
                counter.PlayCurrencyAnin(card.Item._quantity);
                yield return RealSeconds(CurrencyTween.CoinInterval * card.Coins);
            }

            yield return RealSeconds(CardPause);
        }
    }

    static void PlaySound(RewardItem item)
    {
        if (item._type == ContentItemType.CurrencyPremium)
            AudioManagerScript.PlayAudioClipByName(AudioManagerScript.CLIP_PVP_reward_Gold);
        else if (item._type == ContentItemType.BattleTokens)
            AudioManagerScript.PlayAudioClipByName(AudioManagerScript.CLIP_PVP_reward_BattleTokens);
    }

    protected override void ShowReward()
    {
        foreach (var card in cards)
        {
            card.Finish();
            card.Get<CanvasGroup>()!.Alpha = 1;
        }

        foreach (var type in CanvasMenuHeader.currencies)
            FindCounter(type)!.OnInitializedPvpReward(type, unseenAmount: type == Pot.Currency ? Prize?.PotWinnings ?? 0 : 0);
    }

    protected override void GoOn()
    {
        if (HasShare)
            PVP_MultiplayerData.GoTo(eScreen.WagerRewards);
        else
            GoToHomeScreen();
    }
}
