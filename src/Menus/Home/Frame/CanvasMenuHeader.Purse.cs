using System.Collections.Immutable;

namespace Kestrova;

/// <summary>What the player can spend. Amounts run up and down to their new values, all at once.</summary>
partial class CanvasMenuHeader
{
    const float animateCurrencyTime = 1;

    internal static readonly ImmutableArray<CurrencyType> currencies =
        [CurrencyType.Standard, CurrencyType.Premium, CurrencyType.BattleTokens, CurrencyType.Tickets];

    int[]? shownAmounts;
    bool animatingCurrency;
    (int Level, int Wait) shownEnergy = (-1, 0);

    static int[] OwnedAmounts => [.. currencies.Select(type => PersistentDataManager.GetCurrencyOwned($"{type}"))];

    void RefreshPurse()
    {
        if (shownAmounts is null)
            SetCurrencies(OwnedAmounts);
        else if (!animatingCurrency && !OwnedAmounts.SequenceEqual(shownAmounts))
            StartTask(AnimateAmounts());
    }

    Steps AnimateAmounts()
    {
        animatingCurrency = true;
        yield return NextFrame;   // several may change at once
        AudioManagerScript.PlayAudioClipLooping(MenuAudioClipTypes.MoneyGain);
        var goal = OwnedAmounts;
        while (!goal.SequenceEqual(shownAmounts!))
        {
            var from = shownAmounts!;
            for (var t = 0f; t < animateCurrencyTime; t += Time.RealDelta)
            {
                SetCurrencies([.. from.Zip(goal, (start, end) => (int)(start + (end - start) * (double)t / animateCurrencyTime))]);
                yield return EndOfFrame;
            }

            SetCurrencies(goal);
            goal = OwnedAmounts;
        }

        AudioManagerScript.StopAudioClip(MenuAudioClipTypes.MoneyGain);
        animatingCurrency = false;
    }

    void SetCurrencies(int[] amounts)
    {
        shownAmounts = amounts;
        for (var i = 0; i < amounts.Length; i++)
            Show(counters[i], Utility.FormatAmount(amounts[i]));
    }

    static void Show(Button counter, string amount) => counter.IconAndAmount = (counter.Owner.Name, amount);

    /// <summary>Lets something that was just given fly into the purse.</summary>
    public static void AnimateGain(CurrencyType currency)
    {
        var index = currencies.IndexOf(currency);
        if (index >= 0 && instance.Value is { } header)
            CurrencyTween.Play(currency, header.counters[index].Rect.OffsetFromCentre);
    }

    /// <summary>Shows the energy, with the time until the next unit unless it is full.</summary>
    void ShowEnergy()
    {
        if (PlayerEnergyController.Instance.GetEnergyData(PersistentDataManager.gameMode) is not { m_energyInfo: { } info } pool)
            return;

        var isRefilling = pool.Factor < 1;
        var current = (info.m_CurrentEnergylevel, isRefilling ? pool.WaitSec : 0);
        if (current == shownEnergy)
            return;

        shownEnergy = current;
        Show(energyButton, pool.FormatLevel());
        energyTimer.Owner.Active = isRefilling;
        energyTimer.Value = pool.FormatWait();
    }
}
