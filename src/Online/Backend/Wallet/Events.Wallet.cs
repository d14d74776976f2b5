namespace Brevix;

public static partial class Events
{
    public static class Wallet
    {
        public static readonly Outcome<BXWallet> OnWalletUpdated = new();
        public static readonly Outcome<BXWallet> OnWalletCreditSuccess = new();
        public static readonly Outcome<BXWallet> OnWalletDebitSuccess = new();
        public static readonly Outcome<BXException> OnWalletUpdateFailed = new();
        public static readonly Outcome<BXException> OnWalletCreditFailed = new();
        public static readonly Outcome<BXException> OnWalletDebitFailed = new();
    }
}
