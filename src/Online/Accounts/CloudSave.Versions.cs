namespace Kestrova;

/// <summary>
/// Finds out whether the saves here and on the services continue each other. A save's version token is the one from the services, followed by
/// fingerprints: that of the save on the services, and those of saves that were sent since.
/// </summary>
public sealed partial class CloudSave
{
    /// <summary>The services refuse tokens of more than 1000 characters.</summary>
    const int MaxTokenLength = 900;

    /// <summary>Adds the save's fingerprint to the token before the save is sent. If the reply gets lost, both sides still know which save comes next.</summary>
    static string AddFingerprintToToken()
    {
        var player = PersistentDataManager.playerData!;
        var token = player.versionToken;
        var fingerprint = PlayerData.ComputeFingerprint(PersistentDataManager.SerializeToXML(player));
        var keepsToken = token.EndsWith(fingerprint, StringComparison.Ordinal) || token.Length > MaxTokenLength;
        PersistentDataManager.SetVersionToken(keepsToken ? token : $"{token} {fingerprint}");
        return fingerprint;
    }

    /// <summary>The save with its token alone. Services of an earlier version refuse a token that is followed by fingerprints.</summary>
    static string SerializeWithBareToken()
    {
        var save = PersistentDataManager.DeserializeFromXML<PlayerData>(Prefs.GetText(PersistentDataManager.PlayerDataStorageId));
        save.versionToken = save.versionToken.Split(' ')[0];
        return PersistentDataManager.SerializeToXML(save);
    }

    static void StoreVersionToken(string? token, string fingerprint) => PersistentDataManager.SetVersionToken(token is null ? null : $"{token} {fingerprint}");

    /// <summary>
    /// Sets <see cref="Difference"/> if the services have progress that the local progress doesn't continue, and always after a login to
    /// another player's account.
    /// </summary>
    Steps Compare(Login login, string otherAccount = "")
    {
        var load = GameService.Load(login);
        yield return Until(load);
        HandleIfFailed(load);
        var package = load.Reply["game_content"].AsString ?? "";
        var token = load.Reply["version_token"].AsString ?? "";
        if (!load.Succeeded || (package == "" && otherAccount == ""))
            yield break;

        var save = package == "" ? null : SavePackage.Unpack(login.UserId, package);
        var player = PersistentDataManager.playerData!;
        var localFingerprint = PlayerData.ComputeFingerprint(PersistentDataManager.SerializeToXML(player));
        var remoteFingerprint = PlayerData.ComputeFingerprint(save ?? "");
        var tokenParts = player.versionToken.Split(' ');
        var isContinued = remoteFingerprint == localFingerprint || tokenParts[0] == token || tokenParts[1..].Contains(remoteFingerprint);
        if (otherAccount == "" && remoteFingerprint != "" && isContinued)
        {
            var other = PersistentDataManager.DeserializeFromXML<PlayerData>(save!);
            player.MergePrizes(other);
            if (remoteFingerprint == localFingerprint)
                EntryDeposit.TakeOver(other);   // progress that continues this save has its paid entry already

            StoreVersionToken(token, remoteFingerprint);
            isConnected = true;
        }
        else
            Difference = new(login, otherAccount, $"{token} {remoteFingerprint}", remoteFingerprint == "" ? null : PersistentDataManager.DeserializeFromXML<PlayerData>(save!));
    }
}
