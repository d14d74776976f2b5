namespace Kestrova;

/// <summary>
/// The services have progress that the local progress doesn't continue. <paramref name="RemoteProgress"/> is their save; null if there is none, or
/// if it can't be read. <paramref name="Token"/> is needed to continue or replace that save. <paramref name="Account"/> is set when the player has
/// just logged in to it.
/// </summary>
public sealed record ProgressDifference(Login Login, string Account, string Token, PlayerData? RemoteProgress)
{
    /// <summary>
    /// The key of the text that says where there is new progress. Compared anew each time, since the player may have played on.
    /// If this progress was sent without a reply, nobody knows which is newer: the text then says only that they differ.
    /// </summary>
    public string MessageKey
    {
        get
        {
            var player = PersistentDataManager.playerData!;
            var localFingerprint = PlayerData.ComputeFingerprint(PersistentDataManager.SerializeToXML(player));
            if (Account != "" || RemoteProgress is null || player.versionToken.Split(' ') is not [_, var agreedFingerprint, .. var sent])
                return "Label_Progression_Other";

            if (localFingerprint == agreedFingerprint)
                return "Label_Progression_Newer";

            return sent.Contains(localFingerprint) ? "Label_Progression_Other" : "Label_Progression_Both";
        }
    }

    /// <summary>Keeps the game from asking the same question twice in a row.</summary>
    public bool WasShown { get; set; }
}
