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

        public void Send()
        {
            foreach (var (key, value) in Attributes)
            {
                before.TryAdd(key, User.attribs.GetValueOrDefault(key));
                User.SetAttribute(key, value);
            }
            Request = User.UpdateProfile(Tag);
        }

        /// What the server won't have would spoil all later changes, too. After a lost answer that can only be an identity of somebody else;
        /// the rest goes out with the next change.
        public void TakeBack(bool isRefused)
        {
            foreach (var (key, value) in before.Where(one => isRefused || BXUser.ID_ATTRS.Contains(one.Key)))
                User.TakeBack(key, value);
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
        if (change != null)
            EndProfileChange();
        OnSuccess(user, tag);
        if (isPlayerValid)
            OnUpdateProfileSuccessEvent.Raise(player!, tag);
        change?.Done?.Invoke();
    }

    void OnProfileUpdateFailed(BXException error, string? tag)
    {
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
