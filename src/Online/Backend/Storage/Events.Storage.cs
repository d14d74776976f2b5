namespace Brevix;

public static partial class Events
{
    public static class Storage
    {
        public static readonly RequestSignal<BXUser, string, BXAppState> OnStateRetrieved = new();
        public static readonly RequestSignal<BXUser, string, BXAppState> OnStateUpdated = new();
        public static readonly RequestSignal<BXUser, string, List<string>?> OnStateKeysRetrieved = new();
        public static readonly RequestSignal<BXException> OnStateRetrievalFailed = new();
        public static readonly RequestSignal<BXException> OnStateUpdateFailed = new();
        public static readonly RequestSignal<BXException> OnStateKeyRetrievalFailed = new();
    }
}
