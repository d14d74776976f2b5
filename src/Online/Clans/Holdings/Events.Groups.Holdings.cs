namespace Brevix;

public static partial class Events
{
    public static partial class Groups
    {
        public static class Scores
        {
            public static readonly Outcome<BXUserGroup, BXGroupProfileScores> OnGroupScoreUpdated = new() { IsAlwaysLogged = true };
            public static readonly Outcome<BXGroupProfileScores> OnGroupScoresRefreshed = new() { IsAlwaysLogged = true };
            public static readonly Outcome<BXException> OnGroupScoreUpdateFailed = new() { IsAlwaysLogged = true };
            public static readonly Outcome<BXException> OnGroupScoreRefreshFailed = new() { IsAlwaysLogged = true };
        }

        public static class Lock
        {
            /// <summary>The times when the lock began and ends, and the seconds left, under the server's names.</summary>
            public static readonly Outcome<BXUserGroup, BXUser, Dictionary<string, long>> OnGroupLockSuccess = new() { IsAlwaysLogged = true };
            public static readonly Outcome<BXUserGroup, BXUser> OnGroupUnlockSuccess = new() { IsAlwaysLogged = true };
            public static readonly Outcome<BXException> OnGroupLockFailed = new() { IsAlwaysLogged = true };
            public static readonly Outcome<BXException> OnGroupUnlockFailed = new() { IsAlwaysLogged = true };
        }

        public static class Inventory
        {
            public static readonly Outcome<BXGroupInventory> OnGroupInventoryRetrieved = new();
            public static readonly Outcome<BXGroupInventory, BXGroupInventoryItem> OnGroupInventoryItemCredited = new();
            public static readonly Outcome<BXGroupInventory, BXGroupInventoryItem> OnGroupInventoryItemDebited = new();

            /// <summary>The item, and the kind and the id of its new owner.</summary>
            public static readonly Outcome<BXGroupInventoryItem, string, string> OnGroupInventoryItemTransferred = new();
            public static readonly Outcome<BXGroupInventoryItem> OnGroupInventoryItemUpdated = new();
            public static readonly Outcome<BXException> OnGroupInventoryListFailed = new();
            public static readonly Outcome<BXException> OnGroupInventoryItemCreditFailed = new();
            public static readonly Outcome<BXException> OnGroupInventoryItemDebitFailed = new();
            public static readonly Outcome<BXException> OnGroupInventoryItemTransferFailed = new();
            public static readonly Outcome<BXException> OnGroupInventoryItemUpdateFailed = new();
        }

        public static class Storage
        {
            /// <summary>Raised with the version that was asked for; the state has the version that the server sent.</summary>
            public static readonly Outcome<BXUserGroup, string, BXGroupState> OnGroupStateRetrieved = new();

            /// <summary>Raised with the version that was asked for; the state has the version that the server sent.</summary>
            public static readonly Outcome<BXUserGroup, string, BXGroupState> OnGroupStateUpdated = new();

            public static readonly Outcome<BXUserGroup, string, List<string>?> OnGroupStateKeysRetrieved = new();
            public static readonly Outcome<BXException> OnGroupStateRetrievalFailed = new();
            public static readonly Outcome<BXException> OnGroupStateUpdateFailed = new();
            public static readonly Outcome<BXException> OnGroupStateKeyRetrievalFailed = new();
        }

        public static class Wallet
        {
            public static readonly Outcome<BXGroupWallet> OnGroupWalletRetrieved = new();
            public static readonly Outcome<BXGroupWallet> OnGroupWalletCredited = new();
            public static readonly Outcome<BXGroupWallet> OnGroupWalletDebited = new();
            public static readonly Outcome<BXException> OnGroupWalletRetrievalFailed = new();
            public static readonly Outcome<BXException> OnGroupWalletCreditFailed = new();
            public static readonly Outcome<BXException> OnGroupWalletDebitFailed = new();
        }
    }
}
