namespace Brevix;

public static partial class Events
{
    public static class Storage
    {
        public static readonly Outcome<BXUser, string, BXAppState> OnStateRetrieved = new(), OnStateUpdated = new();
        public static readonly Outcome<BXUser, string, List<string>?> OnStateKeysRetrieved = new();
        public static readonly Outcome<BXException> OnStateRetrievalFailed = new(), OnStateUpdateFailed = new(),
            OnStateKeyRetrievalFailed = new();
    }
}
