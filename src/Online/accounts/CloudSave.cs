namespace Kestrova;

/// Keeps the player logged in, and his progress on the services: one thing at a time, and never in the way of the game. What can't be
/// done now is done as soon as they answer again.
public sealed partial class CloudSave : Component
{
    const string OldToken = "version_token is old";

    const int LongestToken = 900;

    /// Seconds between two tries.
    const float ShortestPause = 1, LongestPause = 30;

    static readonly Lone<CloudSave> lone = new();

    readonly List<(Action? Arrived, Action? Failed)> asked = [];
    bool isDue = true, isConnected, isKept, isBusy, isHeld;

    /// In milliseconds, like Time.RealMillis.
    long restUntil;

    public static CloudSave? Instance => lone.It;

    /// Until the player has chosen, nothing is saved there.
    public ProgressDifference? Difference { get; private set; }

    /// The services don't know his login any more, and only the player can prove himself to his account. He plays on meanwhile.
    public static bool IsSignedOut => Login.Current is null && PersistentDataManager.PlayerConnectedToFacebook();

    bool CanWork => OnlineServices.Url != "" && Difference is null && !isHeld && PersistentDataManager.playerData != null;

    protected override void OnCreated()
    {
        lone.It = this;
        Listen(GameSync.Wanted, Save);
        Listen(ClearUserDataFromServer.Wanted, (done, failed) => StartTask(Delete(done, failed)));
        Listen(OnlineServices.Found, GoOn);
        StartTask(Work());
    }

    /// Begins anew with whoever is logged in and what is played now. A difference that is still there is found again.
    public void GoOn() => (Difference, isDue, isConnected, restUntil) = (null, true, false, 0);

    void Save(Action? arrived, Action? failed)
    {
        if (PersistentDataManager.playerData is { } player)
            player.lastSavedTime = ServerTime.RealTime;
        PersistentDataManager.SavePlayerData();
        isDue = true;
        if (CanWork)
            asked.Add((arrived, failed));
        else
            failed?.Invoke();
    }

    Steps Work()
    {
        for (var pause = ShortestPause; ;)
        {
            while (!isDue || !CanWork)
                yield return Wait.NextFrame;
            (isDue, isKept, isBusy) = (false, false, true);
            var answers = asked.ToArray();
            asked.Clear();
            yield return Until(StartTask(Keep()));
            isBusy = false;
            StartTask(Tell(answers, isKept));
            if (isKept)
            {
                pause = ShortestPause;
                StartTask(AskAfterAll());
                continue;
            }
            (isDue, isConnected) = (true, false);
            for (var next = restUntil = Time.RealMillis + (long)(pause * 1000); next == restUntil && Time.RealMillis < next;)
                yield return Wait.NextFrame;
            pause = Math.Min(pause * 2, LongestPause);
        }
    }

    static Steps Tell((Action? Arrived, Action? Failed)[] answers, bool isKept)
    {
        foreach (var (arrived, failed) in answers)
            (isKept ? arrived : failed)?.Invoke();
        yield break;
    }

    Steps Keep()
    {
        if (!isConnected)
            yield return Until(StartTask(Connect()));
        if (!isConnected || Login.Current is not { } login)
            yield break;
        SignSave();
        var save = GameService.Save(login, Prefs.GetText(PersistentDataManager.PlayerDataStorageId));
        yield return Until(save);
        if (save.Succeeded)
        {
            PersistentDataManager.SetVersionToken(save.Reply["version_token"].AsString);
            isKept = true;
        }
        else if (save.Reason == OldToken)
            yield return Until(StartTask(Compare(login)));
        else
            Note(save);
    }

    /// With a word of its own behind the token, which stays until the services answer with a new one. So they know what goes on
    /// from this save, should their answer get lost.
    static void SignSave()
    {
        var token = PersistentDataManager.GetVersionToken() ?? "";
        PersistentDataManager.SetVersionToken(token.Length < LongestToken ? $"{token} {Guid.NewGuid():N}"[..(token.Length + 9)] : token);
    }

    Steps Connect()
    {
        var check = GameService.CheckConnection();
        yield return Until(check);
        if (!check.Succeeded)
            yield break;
        PluginKeyMaster.Instance.OnlineMode = true;
        if (Login.Current is null && !IsSignedOut)
        {
            var guest = GameService.LogInAsGuest();
            yield return Until(guest);
            Login.Current = Login.From(guest);
            Note(guest);
        }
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

    Steps Compare(Login login, string account = "")
    {
        var load = GameService.Load(login);
        yield return Until(load);
        Note(load);
        var package = load.Reply["game_content"].AsString ?? "";
        if (load.Succeeded && (package != "" || account != ""))
            Difference = new(login, account, load.Reply["version_token"].AsString ?? "", package == "" ? null : Read(login.UserId, package));
    }

    static PlayerData? Read(string player, string package)
    {
        try
        {
            return SavePackage.Unpack(player, package) is { } save ? PersistentDataManager.DeserializeFromXML<PlayerData>(save) : null;
        }
        catch (InvalidOperationException error)
        {
            Game.Current.Log.Error($"The save of the services can't be read: {error.Message}");
            return null;
        }
    }

    /// A login that isn't known any more is forgotten: the next one takes the progress along.
    void Note(ServiceCall call)
    {
        if (call.Succeeded)
            return;
        Game.Current.Log.Note($"The services say: {call.Reason}");
        if (call.IsLoginRefused && call.Login == Login.Current)   // or a late answer would end the next login
        {
            (Login.Current, isDue, isConnected) = (null, true, false);
            if (call.IsPlayerUnknown && IsSignedOut)
                PersistentDataManager.SetPlayerLoggedOutOfFacebook();   // there is no account to go back to
        }
    }

    /// The account goes last: with it the right to delete the rest.
    Steps Delete(Action done, Action failed)
    {
        if (Login.Current is not { } login || Settings.Text("services") == "off")
        {
            done();
            yield break;
        }
        isHeld = true;   // or a save would bring it all back
        while (isBusy)
            yield return Wait.NextFrame;
        var (scores, save) = (GameService.DeleteScores(login), GameService.DeleteSave(login));
        yield return Until(scores);
        yield return Until(save);
        if (scores.Succeeded && save.Succeeded)
        {
            var player = GameService.DeletePlayer(login);
            yield return Until(player);
            if (player.Succeeded)
            {
                done();
                yield break;
            }
        }
        isHeld = false;
        failed();
    }
}
