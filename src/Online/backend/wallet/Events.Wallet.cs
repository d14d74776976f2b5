namespace Brevix;

public static partial class Events
{
    public static class Wallet
    {
        public static readonly Outcome<BXWallet> OnWalletUpdated = new(), OnWalletCreditSuccess = new(),
            OnWalletDebitSuccess = new();
        public static readonly Outcome<BXException> OnWalletUpdateFailed = new(), OnWalletCreditFailed = new(),
            OnWalletDebitFailed = new();
    }
}
