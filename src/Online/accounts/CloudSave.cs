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
    bool isConnected;
    bool isKept;
    bool isBusy;
    bool isHeld;

    /// <summary>No retry before this time, in milliseconds like Time.RealMillis.</summary>
    long restUntil;

    public static CloudSave? Instance => instance.Value;

    /// <summary>The progress on the services that this one doesn't continue. Nothing is saved there until the player has chosen between the two.</summary>
    public ProgressDifference? Difference { get; private set; }

    /// <summary>The services no longer know the login of a player with an account. Only the player can log in again; until then they play on.</summary>
    public static bool IsSignedOut => Login.Current is null && PersistentDataManager.PlayerConnectedToFacebook();

    bool CanWork => OnlineServices.Url != "" && Difference is null && !isHeld && PersistentDataManager.playerData != null;

    protected override void OnCreated()
    {
        instance.Value = this;
        Listen(GameSync.Requested, Save);
        Listen(ClearUserDataFromServer.Requested, (done, failed) => StartTask(Delete(done, failed)));
        Listen(OnlineServices.Found, GoOn);
        StartTask(Work());
    }

    /// <summary>Starts again with the current login and progress. A difference that still exists is found again.</summary>
    public void GoOn()
    {
        Difference = null;
        isDue = true;
        isConnected = false;
        restUntil = 0;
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
        restUntil = 0;   // a caller waits: retry at once
    }

    Steps Work()
    {
        var pause = MinRetryDelay;
        while (true)
        {
            while (!isDue || !CanWork)
            {
                if (!CanWork)
                    Answer(pendingCallbacks, false);

                yield return Wait.NextFrame;
            }

            isDue = false;
            isKept = false;
            isBusy = true;
            var answers = pendingCallbacks.ToList();
            pendingCallbacks.Clear();
            yield return Until(StartTask(Upload()));
            isBusy = false;
            Answer(answers, isKept);
            if (isKept)
            {
                pause = MinRetryDelay;
                StartTask(AskAfterAll());
                continue;
            }

            Answer(pendingCallbacks, false);   // requests made meanwhile would fail the same way
            isDue = true;
            isConnected = false;
            var retryAt = Time.RealMillis + (long)(pause * 1000);
            restUntil = retryAt;
            while (restUntil == retryAt && Time.RealMillis < retryAt)
                yield return Wait.NextFrame;

            pause = Math.Min(pause * 2, MaxRetryDelay);
        }
    }

    void Answer(List<(Action? Arrived, Action? Failed)> callbacks, bool isKept)
    {
        if (callbacks.Count == 0)
            return;

        StartTask(CloudSave.Answer([.. callbacks], isKept));
        callbacks.Clear();
    }

    static Steps Answer((Action? Arrived, Action? Failed)[] callbacks, bool isKept)
    {
        foreach (var (arrived, failed) in callbacks)
            (isKept ? arrived : failed)?.Invoke();

        yield break;
    }

    Steps Upload()
    {
        if (!isConnected)
            yield return Until(StartTask(Connect()));

        for (var tries = 1; tries <= 2 && isConnected && !isKept && Login.Current is { } login; tries++)
            yield return Until(StartTask(Send(login, isAgain: tries == 2)));
    }

    Steps Send(Login login, bool isAgain)
    {
        var before = PersistentDataManager.GetVersionToken();
        var fingerprint = SignSave();
        var save = GameService.Save(login, isAgain ? WithBareToken() : Prefs.GetText(PersistentDataManager.PlayerDataStorageId));
        yield return Until(save);
        isKept = save.Succeeded;
        isConnected = save.Succeeded;
        if (isKept)
        {
            Agree(save.Reply["version_token"].AsString, fingerprint);
            if (FacebookManager.Account?.Expiry < ServerTime.RealTime + RenewalThreshold)
                StartTask(RefreshFriends(login));
        }
        else if (save.Reason == OldTokenReason)
        {
            PersistentDataManager.SetVersionToken(before);   // the services don't have the new save
            yield return Until(StartTask(Compare(login)));
        }
        else
            Note(save);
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
            HV_AsyncController.LogOut(false);

        PersistentDataManager.HandTo(login.UserId);
        var match = GameService.MatchVersion(login, PersistentDataManager.GetVersionToken() ?? "");
        yield return Until(match);
        Note(match);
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
        Note(guest);
    }

    /// <summary>Handles a failed request. A login that the services refuse is forgotten; the next login keeps the progress.</summary>
    void Note(ServiceCall call)
    {
        if (call.Succeeded)
            return;

        Game.Current.Log.Note($"The services say: {call.Reason}");
        if (call.IsLoginRefused && call.Login == Login.Current)   // a late reply must not end the next login
        {
            Login.Current = null;
            isDue = true;
            isConnected = false;
            if (call.IsPlayerUnknown && IsSignedOut)
                PersistentDataManager.SetPlayerLoggedOutOfFacebook();   // there is no account to go back to
        }
    }
}
