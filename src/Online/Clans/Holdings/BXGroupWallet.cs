/*
 * Mirrors a group's balances from the server. Fetching, crediting and debiting all end in Send,
 * which takes the wallet out of the reply, stores it and then raises the signal with this same
 * object. Amounts are never added up locally, so until a reply arrives the old ones remain.
 */
namespace Brevix;

/// <summary>How much a group has of each currency. The server decides who may take from it.</summary>
public sealed class BXGroupWallet(BXUserGroup group)
{
    public readonly BXUserGroup parent = group;
    public readonly OrderedDictionary<string, double> currencies = [];

    /// <summary>Replaces all amounts, if the reply has any.</summary>
    public void set(JsonMap data) => data.ReadInto("currencies", currencies, (all, name) => all.Get<double>(name));

    /// <summary>
    /// Throws for a currency that the wallet doesn't have, as before the first refresh. The cast
    /// rounds large amounts: 16777217 becomes 16777216.
    /// </summary>
    public float get(string currency) => (float)currencies[currency];

    public void Refresh(string? TAG = null) => Send(BXRequest.Get($"wallet/groups/{parent}", TAG), "wallet",
        Events.Groups.Wallet.OnGroupWalletRetrieved, Events.Groups.Wallet.OnGroupWalletRetrievalFailed);

    public void Credit(IReadOnlyDictionary<string, float> amounts, string? TAG = null) =>
        Send(BXRequest.Post($"wallet/groups/{parent}/credit", TAG).AddEach(amounts), "updated_wallet",
            Events.Groups.Wallet.OnGroupWalletCredited, Events.Groups.Wallet.OnGroupWalletCreditFailed);

    public void Debit(IReadOnlyDictionary<string, float> amounts, string? TAG = null) =>
        Send(BXRequest.Post($"wallet/groups/{parent}/debit", TAG).AddEach(amounts), "updated_wallet",
            Events.Groups.Wallet.OnGroupWalletDebited, Events.Groups.Wallet.OnGroupWalletDebitFailed);

    /// <summary>
    /// The key of the wallet in the reply differs: "wallet" after a fetch, "updated_wallet" after a
    /// change.
    /// </summary>
    void Send(BXRequest request, string walletKey, RequestSignal<BXGroupWallet> done, RequestSignal<BXException> failed) =>
        request.Send(failed, reply =>
        {
            set(reply.Get<JsonMap>(walletKey));
            return () => done.Raise(this, request.TAG);
        });
}
