namespace Brevix;

/// <summary>How much a user has of each currency, by the server's last reply.</summary>
public sealed class BXWallet(BXUser owner)
{
    public readonly BXUser owner = owner;
    public readonly OrderedDictionary<string, float> currencies = [];

    /// <summary>Currencies that the reply lacks keep their amounts.</summary>
    public void update(JsonMap wallet_data)
    {
        if (!wallet_data.ContainsKey("currencies"))
            return;

        var amounts = new Dictionary<string, float>();
        wallet_data.Get<JsonMap>("currencies").ReadInto(amounts, JsonMap.ReadFloat);
        foreach (var (currency, amount) in amounts)
            currencies[currency] = amount;
    }

    public float get(string currency) => currencies[currency];

    public void Refresh(string? TAG = null) =>
        BXRequest.Get($"wallet/{owner}", TAG)
            .Send(Events.Wallet.OnWalletUpdateFailed, HandleReply(Events.Wallet.OnWalletUpdated, TAG));

    public void Credit(IReadOnlyDictionary<string, float> amounts, string? TAG = null) =>
        BXRequest.Post($"wallet/{owner}/credit", TAG).AddEach(amounts)
            .Send(Events.Wallet.OnWalletCreditFailed, HandleReply(Events.Wallet.OnWalletCreditSuccess, TAG));

    public void Debit(IReadOnlyDictionary<string, float> amounts, string? TAG = null) =>
        BXRequest.Post($"wallet/{owner}/debit", TAG).AddEach(amounts)
            .Send(Events.Wallet.OnWalletDebitFailed, HandleReply(Events.Wallet.OnWalletDebitSuccess, TAG));

    Func<JsonMap, Action> HandleReply(RequestSignal<BXWallet> done, string? tag) => reply =>
    {
        update(reply.Get<JsonMap>(reply.ContainsKey("wallet") ? "wallet" : "updated_wallet"));
        return () => done.Raise(this, tag);
    };
}
