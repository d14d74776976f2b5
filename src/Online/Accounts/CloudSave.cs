namespace Kestrova;

/// <summary>
/// Keeps the player logged in, and sends their progress to the services. Does one thing at a time, and never holds up the game.
/// Retries until the services answer.
/// </summary>
public sealed partial class CloudSave : Component
{
    const string OldTokenReason = "version_token is old";

    /// <summary>Seconds until the first retry; doubled after each failure.</summary>
    const float MinRetryDelay = 1;

    /// <summary>In seconds.</summary>
    const float MaxRetryDelay = 30;

    static readonly CurrentInstance<CloudSave> instance = new();

    readonly List<(Action? Arrived, Action? Failed)> pendingCallbacks = [];
    bool isDue = true;

    /// <summary>The player is logged in, and the local progress continues the one on the services.</summary>
    bool isConnected;
    bool isUploaded;
    bool isBusy;
    bool isUploadPaused;

    /// <summary>No retry before this time, in milliseconds like Time.RealMillis. Setting another time ends the wait.</summary>
    long nextRetryTime;

    public static CloudSave? Instance => instance.Value;

    /// <summary>The progress on the services that the local progress doesn't continue. Nothing is saved there until the player has chosen between the two.</summary>
    public ProgressDifference? Difference { get; private set; }

    /// <summary>The services no longer know the login of a player with an account. Only the player can log in again; until then they play on.</summary>
    public static bool IsSignedOut => Login.Current is null && PersistentDataManager.PlayerConnectedToFacebook();

    bool CanWork => OnlineServices.Url != "" && Difference is null && !isUploadPaused && PersistentDataManager.playerData != null;

    protected override void OnCreated()
    {
        instance.Value = this;
        Listen(GameSync.SaveRequested, Save);
        Listen(ClearUserDataFromServer.Requested, (done, failed) => StartTask(Delete(done, failed)));
        Listen(OnlineServices.NewAddressFound, RestartSync);
        StartTask(Work());
    }

    /// <summary>Begins again to synchronise the progress, with the current login. A difference that still exists is found again.</summary>
    public void RestartSync()
    {
        Difference = null;
        isDue = true;
        isConnected = false;
        nextRetryTime = 0;
    }

    void Save(Action? arrived, Action? failed)
    {
        if (PersistentDataManager.playerData is { } player)
            player.lastSavedTime = ServerTime.RealTime;

        PersistentDataManager.SavePlayerData();
        isDue = true;
        if (arrived is null && failed is null)
            return;

        pendingCallbacks.Add((arrived, failed));
        nextRetryTime = 0;   // a caller waits: retry at once
    }

    Steps Work()
    {
        var retryDelay = MinRetryDelay;
        while (true)
        {
            while (!isDue || !CanWork)
            {
                if (!CanWork)
                    InvokeCallbacks(pendingCallbacks, isSaved: false);

                yield return Wait.NextFrame;
            }

            isDue = false;
            isUploaded = false;
            isBusy = true;
            var callbacks = pendingCallbacks.ToList();
            pendingCallbacks.Clear();
            yield return Until(StartTask(Upload()));
            isBusy = false;
            InvokeCallbacks(callbacks, isUploaded);
            if (isUploaded)
            {
                retryDelay = MinRetryDelay;
                StartTask(ResendRequestAfterLogin());
                continue;
            }

            InvokeCallbacks(pendingCallbacks, isSaved: false);   // requests made meanwhile would fail the same way
            isDue = true;
            isConnected = false;
            var retryAt = Time.RealMillis + (long)(retryDelay * 1000);
            nextRetryTime = retryAt;
            while (nextRetryTime == retryAt && Time.RealMillis < retryAt)
                yield return Wait.NextFrame;

            retryDelay = Math.Min(retryDelay * 2, MaxRetryDelay);
        }
    }

    void InvokeCallbacks(List<(Action? Arrived, Action? Failed)> callbacks, bool isSaved)
    {
        if (callbacks.Count == 0)
            return;

        StartTask(RunCallbacks([.. callbacks], isSaved));
        callbacks.Clear();
    }

    /// <summary>Runs in a task of its own, so that an error in a callback doesn't end the uploads.</summary>
    static Steps RunCallbacks((Action? Arrived, Action? Failed)[] callbacks, bool isSaved)
    {
        foreach (var (arrived, failed) in callbacks)
            (isSaved ? arrived : failed)?.Invoke();

        yield break;
    }

    Steps Upload()
    {
        if (!isConnected)
            yield return Until(StartTask(Connect()));

        if (isConnected && Login.Current is { } login)
            yield return Until(StartTask(Send(login, hasBareToken: false)));

        // Services of an earlier version refuse a token with fingerprints. If the saves still continue each other, the token is sent alone.
        if (isConnected && !isUploaded && Login.Current is { } currentLogin)
            yield return Until(StartTask(Send(currentLogin, hasBareToken: true)));
    }

    Steps Send(Login login, bool hasBareToken)
    {
        var oldToken = PersistentDataManager.GetVersionToken();
        var fingerprint = AddFingerprintToToken();
        var save = GameService.Save(login, hasBareToken ? SerializeWithBareToken() : Prefs.GetText(PersistentDataManager.PlayerDataStorageId));
        yield return Until(save);
        isUploaded = save.Succeeded;
        isConnected = save.Succeeded;
        if (isUploaded)
        {
            StoreVersionToken(save.Reply["version_token"].AsString, fingerprint);
            if (FacebookManager.Account?.Expiry < ServerTime.RealTime + RenewalThreshold)
                StartTask(RefreshFriends(login));   // this also prolongs the login to the account
        }
        else if (save.Reason == OldTokenReason)
        {
            PersistentDataManager.SetVersionToken(oldToken);   // the services don't have the new save
            yield return Until(StartTask(Compare(login)));
        }
        else
            HandleIfFailed(save);
    }

    Steps Connect()
    {
        var check = GameService.CheckConnection();
        yield return Until(check);
        if (!check.Succeeded)
            yield break;

        PluginKeyMaster.Instance.OnlineMode = true;
        if (Login.Current is null && !IsSignedOut)
            yield return Until(StartTask(LogIn()));

        if (Login.Current is not { } login)
            yield break;

        if (login.UserId != PersistentDataManager.currentPlayerId)
            HV_AsyncController.LogOut(bWithFBLogout: false);

        PersistentDataManager.AssignToPlayer(login.UserId);
        var match = GameService.CheckSaveToken(login, PersistentDataManager.GetVersionToken() ?? "");
        yield return Until(match);
        HandleIfFailed(match);
        if (match.Succeeded && !match.Reply["is_matched"].AsBool)
            yield return Until(StartTask(Compare(login)));
        else
        {
            isConnected = match.Succeeded;
            StartTask(RefreshFriends(login));
        }
    }

    Steps LogIn()
    {
        var guest = GameService.LogInAsGuest();
        yield return Until(guest);
        Login.Current = Login.FromReply(guest);
        HandleIfFailed(guest);
    }

    /// <summary>Handles a failed request. A login that the services refuse is forgotten; the next login keeps the progress.</summary>
    void HandleIfFailed(ServiceCall call)
    {
        if (call.Succeeded)
            return;

        Game.Current.Log.Note($"Request refused: {call.Reason}");
        if (call.IsLoginRefused && call.Login == Login.Current)   // a late reply must not end the next login
        {
            Login.Current = null;
            isDue = true;
            isConnected = false;
            if (call.IsPlayerUnknown && IsSignedOut)
            {
                PersistentDataManager.SetPlayerLoggedOutOfFacebook();   // the account leads to no progress any more
                HasLostAccount = true;
            }
        }
    }
}
