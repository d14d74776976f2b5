/*
 * Refreshes, credits and debits wallets at the backend. The three kinds of successful reply meet
 * in OnWallet, which copies the new amounts, ends the request and raises the events. A failure
 * must end its request only once, although a failed credit or debit raises two events.
 */
using System.Collections.Immutable;
using Brevix;

namespace Kestrova;

/// <summary>How much players have of each currency. Players can change only their own wallet.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>The currencies that every wallet gets with its first credit.</summary>
    static readonly ImmutableArray<string> usualCurrencies = ["currency_1", "currency_2", "currency_3", "currency_4", "HV_currency"];

    partial void SubscribeToWallet()
    {
        // Without a signal of its own, a plain refresh raises only OnGetWalletSuccessEvent.
        Subscribe(Events.Wallet.OnWalletUpdated, (wallet, tag) => OnWallet(wallet, tag));
        Subscribe(Events.Wallet.OnWalletCreditSuccess, (wallet, tag) => OnWallet(wallet, tag, OnCreditWalletSuccessEvent));
        Subscribe(Events.Wallet.OnWalletDebitSuccess, (wallet, tag) => OnWallet(wallet, tag, OnDebitWalletSuccessEvent));
        Relay(Events.Wallet.OnWalletUpdateFailed, OnGetWalletFailureEvent);
        RelayChange(Events.Wallet.OnWalletCreditFailed, OnCreditWalletFailureEvent);
        RelayChange(Events.Wallet.OnWalletDebitFailed, OnDebitWalletFailureEvent);
    }

    /// <summary>Passes a failed change on twice: to listeners for any request about wallets, and to those for this change.</summary>
    void RelayChange(RequestSignal<BXException> failed, Signal<int, string, string?> signal)
    {
        // Relay already ends the request. The second subscription therefore only raises its event;
        // a second Relay would lower the request count twice for one failure.
        Relay(failed, OnGetWalletFailureEvent);
        Subscribe(failed, (error, tag) => signal.Raise(error.err_code, NameOf(error), tag));
    }

    public void GetWallet(string uName, string? tag)
    {
        if (GetUser(uName) is { } user && InitialCheck(tag))
            user.wallet.Refresh(TextOrDefault(tag, uName));
    }

    /// <summary>Credits amounts. Also adds the usual currencies that the player doesn't have yet, to <paramref name="currencies"/> as well.</summary>
    public void CreditWallet(string uName, IDictionary<string, float> currencies, string? tag)
    {
        // InitialCheck stays last, since it counts a request that only a reply counts down.
        if (!isPlayerValid || currencies.Count == 0 || GetUser(uName) is not { } user || !InitialCheck(tag))
            return;

        // TryAdd leaves the caller's amounts alone. If the player has neither currency_1 nor
        // currency_2 but all the others, a credit of 50 for currency_1 is sent as currency_1 = 50
        // and currency_2 = 0.
        foreach (var currency in usualCurrencies.Where(currency => !player!.wallet.HasCurrency(currency)))
            currencies.TryAdd(currency, 0);

        user.wallet.Credit(currencies.AsReadOnly(), TextOrDefault(tag, uName));
    }

    /// <summary>
    /// Sends just this one currency; the usual ones aren't added here.
    /// </summary>
    public void CreditWallet(string uName, string currency, float value, string? tag)
    {
        if (isPlayerValid && currency != "" && GetUser(uName) is { } user && InitialCheck(tag))
            user.wallet.Credit(new Dictionary<string, float> { [currency] = value }, TextOrDefault(tag, uName));
    }

    public void DebitWallet(string uName, IReadOnlyDictionary<string, float> currencies, string? tag)
    {
        if (isPlayerValid && currencies.Count > 0 && GetUser(uName) is { } user && InitialCheck(tag))
            user.wallet.Debit(currencies, TextOrDefault(tag, uName));
    }

    /// <summary>
    /// The other overload checks the player and calls InitialCheck, so the request is counted once.
    /// </summary>
    public void DebitWallet(string uName, string currency, float value, string? tag)
    {
        if (currency != "")
            DebitWallet(uName, new Dictionary<string, float> { [currency] = value }, tag);
    }

    void OnWallet(BXWallet changed, string? tag, Signal<HV_Wallet, string?>? signal = null)
    {
        // The player's own wallet is updated in place; for anyone else, a new one is filled just
        // for the events.
        var wallet = IsCurrentPlayer(changed.owner) ? player!.wallet : new();
        wallet.CopyFrom(changed);
        // Comes before the check of the player, so that a reply after a logout still ends its
        // request, though it raises no wallet event.
        OnSuccess(wallet, tag);
        if (!isPlayerValid)
            return;

        // A credit or debit raises this general event first, then its own.
        OnGetWalletSuccessEvent.Raise(wallet, tag);
        signal?.Raise(wallet, tag);
    }
}
