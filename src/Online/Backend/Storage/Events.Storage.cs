namespace Brevix;

public static partial class Events
{
    public static class Storage
    {
        public static readonly Outcome<BXUser, string, BXAppState> OnStateRetrieved = new();
        public static readonly Outcome<BXUser, string, BXAppState> OnStateUpdated = new();
        public static readonly Outcome<BXUser, string, List<string>?> OnStateKeysRetrieved = new();
        public static readonly Outcome<BXException> OnStateRetrievalFailed = new();
        public static readonly Outcome<BXException> OnStateUpdateFailed = new();
        public static readonly Outcome<BXException> OnStateKeyRetrievalFailed = new();
    }
}
