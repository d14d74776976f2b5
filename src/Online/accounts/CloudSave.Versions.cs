namespace Kestrova;

/// What goes on from what, here and on the services.
public sealed partial class CloudSave
{
    const int LongestToken = 900;

    /// Notes what is sent before it goes: should the answer get lost, both sides still know what goes on from it.
    static string SignSave()
    {
        var player = PersistentDataManager.playerData!;
        var (token, fingerprint) = (player.versionToken, PlayerData.Fingerprint(PersistentDataManager.SerializeToXML(player)));
        var isNoted = token.EndsWith(fingerprint, StringComparison.Ordinal) || token.Length > LongestToken;
        PersistentDataManager.SetVersionToken(isNoted ? token : $"{token} {fingerprint}");
        return fingerprint;
    }

    /// Services of an earlier version refuse a token with anything behind it.
    static string WithBareToken()
    {
        var save = PersistentDataManager.DeserializeFromXML<PlayerData>(Prefs.GetText(PersistentDataManager.PlayerDataStorageId));
        save.versionToken = save.versionToken.Split(' ')[0];
        return PersistentDataManager.SerializeToXML(save);
    }

    static void Agree(string? token, string fingerprint) => PersistentDataManager.SetVersionToken(token is null ? null : $"{token} {fingerprint}");

    /// What can't be told from this progress, and what it goes on from, is nothing to ask the player about.
    Steps Compare(Login login, string account = "")
    {
        var load = GameService.Load(login);
        yield return Until(load);
        Note(load);
        var (package, token) = (load.Reply["game_content"].AsString ?? "", load.Reply["version_token"].AsString ?? "");
        if (!load.Succeeded || package == "" && account == "")
            yield break;
        var save = package == "" ? null : SavePackage.Unpack(login.UserId, package);
        var player = PersistentDataManager.playerData!;
        var (here, there) = (PlayerData.Fingerprint(PersistentDataManager.SerializeToXML(player)), PlayerData.Fingerprint(save ?? ""));
        var agreed = player.versionToken.Split(' ');
        if (account == "" && there != "" && (there == here || agreed[0] == token || agreed[1..].Contains(there)))
        {
            var other = PersistentDataManager.DeserializeFromXML<PlayerData>(save!);
            player.TakePrizes(other);
            if (there == here)
                EntryDeposit.TakeOver(other);
            Agree(token, there);
            isConnected = true;
        }
        else
            Difference = new(login, account, $"{token} {there}", there == "" ? null : PersistentDataManager.DeserializeFromXML<PlayerData>(save!));
    }
}
