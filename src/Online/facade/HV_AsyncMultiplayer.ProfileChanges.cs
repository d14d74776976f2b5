using Brevix;

namespace Kestrova;

/// Changes of profiles go out one after the other: so each hears its own answer, and one that is refused spoils no other.
public sealed partial class HV_AsyncMultiplayer
{
    sealed record ProfileChange(BXUser User, KeyValuePair<string, string>[] Attributes, string? Tag, Action? Done,
        Signal<int, string, string?>? Failed)
    {
        /// None while others are before it.
        public BXRequest? Request { get; private set; }

        readonly Dictionary<string, string?> before = [];
        readonly HV_Player? player = HV_Player.Current;

        /// Another machine of his may have written into the same maps: then they are read first.
        public void Send()
        {
            if (Attributes.Any(one => MapIn(one.Key) != null))
                Request = User.ReadAttributes(Tag, Merge);
            else
                Write();
        }

        ProfileMap? MapIn(string attribute) => player?.MapIn(attribute);

        string ValueOf(KeyValuePair<string, string> attribute) => MapIn(attribute.Key)?.Text ?? attribute.Value;

        void Merge(IReadOnlyDictionary<string, string?> there)
        {
            if (player != HV_Player.Current)
                return;   // he has logged out meanwhile
            foreach (var (key, value) in there)
                MapIn(key)?.TakeOver(value ?? "");
            if (Attributes.All(one => ValueOf(one) == there.GetValueOrDefault(one.Key)))
                Events.UserProfile.OnProfileUpdated.Raise(User, Tag);
            else
                Write(Attributes.Where(one => MapIn(one.Key) != null).ToDictionary(one => one.Key, one => there.GetValueOrDefault(one.Key) ?? ""));
        }

        void Write(IReadOnlyDictionary<string, string>? known = null)
        {
            foreach (var one in Attributes)
            {
                before.TryAdd(one.Key, User.attribs.GetValueOrDefault(one.Key));
                User.SetAttribute(one.Key, ValueOf(one));
            }
            Request = User.UpdateProfile(Tag, known);
        }

        public void NoteWritten()
        {
            foreach (var key in before.Keys)
                MapIn(key)?.NoteWritten(User.attribs[key] ?? "");
        }

        /// What the server won't have would spoil all later changes, too. After a lost answer that can only be an identity of somebody else;
        /// the rest goes out with the next change, and maps with their own next one, as they will be by then.
        public void TakeBack(bool isRefused)
        {
            foreach (var (key, value) in before.Where(one => isRefused || BXUser.ID_ATTRS.Contains(one.Key) || MapIn(one.Key) != null))
                User.TakeBack(key, value);
            before.Clear();
        }
    }

    readonly Queue<ProfileChange> profileChanges = [];

    void HearProfileChanges()
    {
        Hear(Events.UserProfile.OnProfileUpdated, OnProfileUpdated);
        Hear(Events.UserProfile.OnProfileUpdateFailed, OnProfileUpdateFailed);
        Hear(Events.BXManager.OnServerError, (error, _) => FailProfileChange(error, isRefused: false));
    }

    /// Done and failed are told beside what is told of every change. Without attributes there is nothing to do, and nothing is told.
    void ChangeProfile(BXUser user, IEnumerable<KeyValuePair<string, string>> attributes, string? tag, Action? done = null,
        Signal<int, string, string?>? failed = null)
    {
        var change = new ProfileChange(user, [.. attributes], tag, done, failed);
        if (change.Attributes.Length == 0)
            return;
        profileChanges.Enqueue(change);
        if (profileChanges.Count == 1)
            change.Send();
    }

    /// The answer to the first one is there. The next may go.
    void EndProfileChange()
    {
        profileChanges.Dequeue();
        if (profileChanges.TryPeek(out var next))
            next.Send();
    }

    /// None when it was made elsewhere.
    ProfileChange? FailProfileChange(BXException error, bool isRefused)
    {
        if (!profileChanges.TryPeek(out var change) || change.Request != error.request)
            return null;
        change.TakeBack(isRefused);
        EndProfileChange();
        return change;
    }

    void OnProfileUpdated(BXUser user, string? tag)
    {
        if (user == CurrentPlayerUser)
        {
            InitializePlayer(user);
            clan?.you?.CopyFrom(user);
        }
        var change = profileChanges.TryPeek(out var first) && (first.User, first.Tag) == (user, tag) ? first : null;
        change?.NoteWritten();
        if (change != null)
            EndProfileChange();
        OnSuccess(user, tag);
        if (isPlayerValid)
            OnUpdateProfileSuccessEvent.Raise(player!, tag);
        change?.Done?.Invoke();
    }

    void OnProfileUpdateFailed(BXException error, string? tag)
    {
        if (error.err_str == "E_PROFILE_CHANGED" && profileChanges.TryPeek(out var overtaken) && overtaken.Request == error.request)
        {
            overtaken.TakeBack(isRefused: true);
            overtaken.Send();
            return;
        }
        var change = FailProfileChange(error, isRefused: true);
        Fail(OnUpdateProfileFailureEvent, error, tag);
        change?.Failed?.Raise(error.err_code, NameOf(error), tag);
    }

    partial void ForgetProfile()
    {
        profileChanges.Clear();
        CurrentPlayerUser = null;
    }
}
