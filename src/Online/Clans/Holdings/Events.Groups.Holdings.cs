namespace Brevix;

public static partial class Events
{
    public static partial class Groups
    {
        public static class Scores
        {
            public static readonly RequestSignal<BXUserGroup, BXGroupProfileScores> OnGroupScoreUpdated = new() { IsAlwaysLogged = true };
            public static readonly RequestSignal<BXGroupProfileScores> OnGroupScoresRefreshed = new() { IsAlwaysLogged = true };
            public static readonly RequestSignal<BXException> OnGroupScoreUpdateFailed = new() { IsAlwaysLogged = true };
            public static readonly RequestSignal<BXException> OnGroupScoreRefreshFailed = new() { IsAlwaysLogged = true };
        }

        /// <summary>The group's lock, which one member at a time can hold. It blocks nothing else.</summary>
        public static class Lock
        {
            /// <summary>The times when the lock began and ends, and the seconds left, under the server's names.</summary>
            public static readonly RequestSignal<BXUserGroup, BXUser, Dictionary<string, long>> OnGroupLockSuccess = new() { IsAlwaysLogged = true };
            public static readonly RequestSignal<BXUserGroup, BXUser> OnGroupUnlockSuccess = new() { IsAlwaysLogged = true };
            public static readonly RequestSignal<BXException> OnGroupLockFailed = new() { IsAlwaysLogged = true };
            public static readonly RequestSignal<BXException> OnGroupUnlockFailed = new() { IsAlwaysLogged = true };
        }

        public static class Inventory
        {
            public static readonly RequestSignal<BXGroupInventory> OnGroupInventoryRetrieved = new();
            public static readonly RequestSignal<BXGroupInventory, BXGroupInventoryItem> OnGroupInventoryItemCredited = new();
            public static readonly RequestSignal<BXGroupInventory, BXGroupInventoryItem> OnGroupInventoryItemDebited = new();

            /// <summary>The item, and the kind and the id of its new owner.</summary>
            public static readonly RequestSignal<BXGroupInventoryItem, string, string> OnGroupInventoryItemTransferred = new();
            public static readonly RequestSignal<BXGroupInventoryItem> OnGroupInventoryItemUpdated = new();
            public static readonly RequestSignal<BXException> OnGroupInventoryListFailed = new();
            public static readonly RequestSignal<BXException> OnGroupInventoryItemCreditFailed = new();
            public static readonly RequestSignal<BXException> OnGroupInventoryItemDebitFailed = new();
            public static readonly RequestSignal<BXException> OnGroupInventoryItemTransferFailed = new();
            public static readonly RequestSignal<BXException> OnGroupInventoryItemUpdateFailed = new();
        }

        public static class Storage
        {
            /// <summary>Raised with the version that was asked for; the state has the version that the server sent.</summary>
            public static readonly RequestSignal<BXUserGroup, string, BXGroupState> OnGroupStateRetrieved = new();

            /// <summary>Raised with the version that was asked for; the state has the version that the server sent.</summary>
            public static readonly RequestSignal<BXUserGroup, string, BXGroupState> OnGroupStateUpdated = new();

            /// <summary>
            /// Raised with the version that the server sent, or without one the version that was asked for. The list is null if the server sent no keys.
            /// </summary>
            public static readonly RequestSignal<BXUserGroup, string, List<string>?> OnGroupStateKeysRetrieved = new();
            public static readonly RequestSignal<BXException> OnGroupStateRetrievalFailed = new();
            public static readonly RequestSignal<BXException> OnGroupStateUpdateFailed = new();
            public static readonly RequestSignal<BXException> OnGroupStateKeyRetrievalFailed = new();
        }

        public static class Wallet
        {
            public static readonly RequestSignal<BXGroupWallet> OnGroupWalletRetrieved = new();
            public static readonly RequestSignal<BXGroupWallet> OnGroupWalletCredited = new();
            public static readonly RequestSignal<BXGroupWallet> OnGroupWalletDebited = new();
            public static readonly RequestSignal<BXException> OnGroupWalletRetrievalFailed = new();
            public static readonly RequestSignal<BXException> OnGroupWalletCreditFailed = new();
            public static readonly RequestSignal<BXException> OnGroupWalletDebitFailed = new();
        }
    }
}
