namespace Brevix;

public static partial class Events
{
    public static class Wallet
    {
        public static readonly RequestSignal<BXWallet> OnWalletUpdated = new();
        public static readonly RequestSignal<BXWallet> OnWalletCreditSuccess = new();
        public static readonly RequestSignal<BXWallet> OnWalletDebitSuccess = new();
        public static readonly RequestSignal<BXException> OnWalletUpdateFailed = new();
        public static readonly RequestSignal<BXException> OnWalletCreditFailed = new();
        public static readonly RequestSignal<BXException> OnWalletDebitFailed = new();
    }
}
