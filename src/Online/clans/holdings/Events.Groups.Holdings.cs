namespace Brevix;

public static partial class Events
{
    public static partial class Groups
    {
        public static class Scores
        {
            public static readonly Outcome<BXUserGroup, BXGroupProfileScores> OnGroupScoreUpdated = new() { IsLoud = true };
            public static readonly Outcome<BXGroupProfileScores> OnGroupScoresRefreshed = new() { IsLoud = true };
            public static readonly Outcome<BXException> OnGroupScoreUpdateFailed = new() { IsLoud = true },
                OnGroupScoreRefreshFailed = new() { IsLoud = true };
        }

        public static class Lock
        {
            /// The times when the lock began and ends, and the seconds left, under the server's names.
            public static readonly Outcome<BXUserGroup, BXUser, Dictionary<string, long>> OnGroupLockSuccess = new() { IsLoud = true };
            public static readonly Outcome<BXUserGroup, BXUser> OnGroupUnlockSuccess = new() { IsLoud = true };
            public static readonly Outcome<BXException> OnGroupLockFailed = new() { IsLoud = true },
                OnGroupUnlockFailed = new() { IsLoud = true };
        }

        public static class Inventory
        {
            public static readonly Outcome<BXGroupInventory> OnGroupInventoryRetrieved = new();
            public static readonly Outcome<BXGroupInventory, BXGroupInventoryItem> OnGroupInventoryItemCredited = new(),
                OnGroupInventoryItemDebited = new();

            /// The item, and the kind and the id of its new owner.
            public static readonly Outcome<BXGroupInventoryItem, string, string> OnGroupInventoryItemTransferred = new();
            public static readonly Outcome<BXGroupInventoryItem> OnGroupInventoryItemUpdated = new();
            public static readonly Outcome<BXException> OnGroupInventoryListFailed = new(), OnGroupInventoryItemCreditFailed = new(),
                OnGroupInventoryItemDebitFailed = new(), OnGroupInventoryItemTransferFailed = new(),
                OnGroupInventoryItemUpdateFailed = new();
        }

        public static class Storage
        {
            /// With the version that was asked for; the state has the version that the server sent.
            public static readonly Outcome<BXUserGroup, string, BXGroupState> OnGroupStateRetrieved = new(),
                OnGroupStateUpdated = new();
            public static readonly Outcome<BXUserGroup, string, List<string>?> OnGroupStateKeysRetrieved = new();
            public static readonly Outcome<BXException> OnGroupStateRetrievalFailed = new(), OnGroupStateUpdateFailed = new(),
                OnGroupStateKeyRetrievalFailed = new();
        }

        public static class Wallet
        {
            public static readonly Outcome<BXGroupWallet> OnGroupWalletRetrieved = new(), OnGroupWalletCredited = new(),
                OnGroupWalletDebited = new();
            public static readonly Outcome<BXException> OnGroupWalletRetrievalFailed = new(), OnGroupWalletCreditFailed = new(),
                OnGroupWalletDebitFailed = new();
        }
    }
}
