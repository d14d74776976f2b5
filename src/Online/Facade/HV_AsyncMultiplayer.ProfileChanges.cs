using Brevix;

namespace Kestrova;

/// <summary>Sends changes of profiles one after the other, so that each gets its own reply, and a refused one doesn't affect the others.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    sealed record ProfileChange(BXUser User, KeyValuePair<string, string>[] Attributes, string? Tag, Action? Done,
        Signal<int, string, string?>? Failed)
    {
        /// <summary>Null until the changes before this one have ended.</summary>
        public BXRequest? Request { get; private set; }

        readonly Dictionary<string, string?> oldValues = [];
        readonly HV_Player? player = HV_Player.Current;

        /// <summary>Sends the change. If it contains a dictionary, the profile is read first, since another machine of the player may have changed it.</summary>
        public void Send()
        {
            if (Attributes.Any(attribute => FindDictionary(attribute.Key) != null))
                Request = User.ReadAttributes(Tag, Merge);
            else
                Write();
        }

        SyncedDictionary? FindDictionary(string attribute) => player?.FindDictionary(attribute);

        string ValueOf(KeyValuePair<string, string> attribute) => FindDictionary(attribute.Key)?.Text ?? attribute.Value;

        void Merge(IReadOnlyDictionary<string, string?> remoteAttributes)
        {
            if (player != HV_Player.Current)
                return;   // the player has logged out meanwhile

            foreach (var (key, value) in remoteAttributes)
                FindDictionary(key)?.Merge(value ?? "");

            if (Attributes.All(attribute => ValueOf(attribute) == remoteAttributes.GetValueOrDefault(attribute.Key)))
                Events.UserProfile.OnProfileUpdated.Raise(User, Tag);
            else
            {
                var dictionaryKeys = Attributes.Select(attribute => attribute.Key).Where(key => FindDictionary(key) != null);
                Write(dictionaryKeys.ToDictionary(key => key, key => remoteAttributes.GetValueOrDefault(key) ?? ""));
            }
        }

        void Write(IReadOnlyDictionary<string, string>? expectedServerValues = null)
        {
            foreach (var attribute in Attributes)
            {
                oldValues.TryAdd(attribute.Key, User.attribs.GetValueOrDefault(attribute.Key));
                User.SetAttribute(attribute.Key, ValueOf(attribute));
            }

            Request = User.UpdateProfile(Tag, expectedServerValues);
        }

        public void MarkSynced()
        {
            foreach (var key in oldValues.Keys)
                FindDictionary(key)?.MarkSynced(User.attribs[key] ?? "");
        }

        /// <summary>
        /// Undoes a refused change here, or it would make later ones fail, too. If only the reply is missing, the change is kept and goes out with
        /// the next one. Exceptions are identities, which may belong to another player, and dictionaries, which are sent anew with their own next change.
        /// </summary>
        public void Revert(bool isRefused)
        {
            foreach (var (key, value) in oldValues.Where(attribute => isRefused || BXUser.ID_ATTRS.Contains(attribute.Key) || FindDictionary(attribute.Key) != null))
                User.RevertAttribute(key, value);

            oldValues.Clear();
        }
    }

    readonly Queue<ProfileChange> profileChanges = [];

    void SubscribeToProfileChanges()
    {
        Subscribe(Events.UserProfile.OnProfileUpdated, OnProfileUpdated);
        Subscribe(Events.UserProfile.OnProfileUpdateFailed, OnProfileUpdateFailed);
        Subscribe(Events.BXManager.OnServerError, (error, _) => FailProfileChange(error, isRefused: false));
    }

    /// <summary>
    /// Sends a change after those before it. <paramref name="done"/> and <paramref name="failed"/> are called besides the events of every
    /// change. Does nothing without attributes.
    /// </summary>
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

    /// <summary>Removes the first change, which was answered, and sends the next.</summary>
    void EndProfileChange()
    {
        profileChanges.Dequeue();
        if (profileChanges.TryPeek(out var next))
            next.Send();
    }

    /// <summary>Ends a failed change. Null if the request wasn't sent from here.</summary>
    ProfileChange? FailProfileChange(BXException error, bool isRefused)
    {
        if (!profileChanges.TryPeek(out var change) || change.Request != error.request)
            return null;

        change.Revert(isRefused);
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
        change?.MarkSynced();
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
            overtaken.Revert(isRefused: true);   // another machine has changed the dictionary since it was read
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
