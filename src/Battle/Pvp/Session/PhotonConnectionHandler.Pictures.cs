namespace Kestrova;

/// <summary>The faces of everybody in the room: an emblem, or a picture from an address that its player has chosen.</summary>
public sealed partial class PhotonConnectionHandler
{
    /// <summary>Raised when a member has got a picture, or a better one.</summary>
    public static readonly Signal<PVP_PlayerDetails> OnPictureDownloaded = new();

    /// <summary>Numbers of the members whose pictures are on their way.</summary>
    readonly HashSet<int> loadPicture = [];

    static bool IsAddress(string picture) => Uri.TryCreate(picture, UriKind.Absolute, out var address) && address.Scheme is "http" or "https";

    void ClearPendingPictures() => loadPicture.Clear();

    void OnBotRemoved(int actorNumber) => loadPicture.Remove(actorNumber);

    public void LoadPicture(int an, bool replacesCurrent) => LoadPicture(MultiplayerData.Find(an)?.Details, replacesCurrent);

    /// <summary>
    /// Loads a member's picture from its address. Until it arrives, a stored picture or an emblem is shown: with <paramref name="replacesCurrent"/> in
    /// place of the present picture, otherwise only if there is none.
    /// </summary>
    public void LoadPicture(PVP_PlayerDetails? details, bool replacesCurrent)
    {
        if (details == null)
            return;

        var address = !details.IsBot && IsAddress(details.picUrl) ? details.picUrl : "";
        if (replacesCurrent || details.picture == null)
        {
            details.picture = PlayerPictures.Get(address) ?? Emblem.Find(details.picUrl, details.an);
            OnPictureDownloaded.Raise(details);
        }

        if (address == "" || PlayerPictures.Get(address) == details.picture || !loadPicture.Add(details.an))
            return;

        PlayerPictures.Load(address, address, picture =>
        {
            loadPicture.Remove(details.an);
            if (details.picUrl != address)
                return;   // another member has this number now

            details.picture = picture;
            OnPictureDownloaded.Raise(details);
        }, _ => loadPicture.Remove(details.an));
    }

    /// <summary>Tries again to load missing pictures, but not while the player flies.</summary>
    void RetryPictures()
    {
        if (!PhotonManager.IsUserConnectedToRoom || IsMatchRuning)
            return;

        foreach (var player in MultiplayerData.Players)
            LoadPicture(player.Details, replacesCurrent: false);
    }
}
