namespace Kestrova;

/// Progress was made elsewhere since the two last agreed. 'There' is the save of the services, none if it can't be read; the token is
/// for whoever goes on from it or replaces it. The account is named when the player has just logged in to it.
public sealed record ProgressDifference(Login Login, string Account, string Token, PlayerData? There)
{
    /// Where there is something new, as a key of the texts. He may have played on since the difference was found, and whether the services
    /// have ever had what was sent without an answer, nobody knows.
    public string Note
    {
        get
        {
            var player = PersistentDataManager.playerData!;
            var here = PlayerData.Fingerprint(PersistentDataManager.SerializeToXML(player));
            return Account != "" || There is null || player.versionToken.Split(' ') is not [_, var agreed, .. var sent] ? "Label_Progression_Other"
                : here == agreed ? "Label_Progression_Newer"
                : sent.Contains(here) ? "Label_Progression_Other"
                : "Label_Progression_Both";
        }
    }

    /// Nobody is asked the same twice in a row.
    public bool WasShown { get; set; }
}
