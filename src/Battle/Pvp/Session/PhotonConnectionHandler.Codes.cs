using Brevix;

namespace Kestrova;

/// <summary>
/// Friends meet in a room by its code: the index of its region + 2, a 1, its places, and the digits that the service has given. "215604" is
/// room 604 with 5 places in region 0.
/// </summary>
public sealed partial class PhotonConnectionHandler
{
    const int RegionOffset = 2;
    const int MinCodeLength = 6;
    const int MaxHeaderLength = 3;

    /// <summary>Raised with the code to show.</summary>
    public static readonly Signal<string> OnRoomCodeAvailable = new();

    /// <summary>Raised when no code could be had.</summary>
    public static readonly Signal OnRoomCodeFailure = new();

    public static bool IsDigitsOnly(string text) => text != "" && text.All(char.IsAsciiDigit);

    /// <summary>Makes the code that friends share from the digits that the service has given.</summary>
    public static string EncodeRoomName(string serviceDigits)
    {
        if (serviceDigits == "")
            return "";

        var region = PhotonManager.ConnectedRegionIndex;
        if (region < 0 && PhotonManager.Instance is { LastJoinedRegion: not "" } manager)
            region = manager.GetRegionIndex(manager.LastJoinedRegion);

        return $"{Math.Max(0, region) + RegionOffset}1{MaxPlayers}{serviceDigits}";
    }

    /// <summary>Reads region and places from a code. The last 1 among its first three digits parts them; later ones belong to the service's digits.</summary>
    public static bool DecodeRoomCode(string roomCode, out string region, out int maxPlayers)
    {
        region = "";
        maxPlayers = 0;
        var separatorIndex = IsDigitsOnly(roomCode) && roomCode.Length >= MaxHeaderLength ? roomCode[..MaxHeaderLength].LastIndexOf('1') : -1;
        if (separatorIndex < 1 || separatorIndex + 1 >= roomCode.Length)
            return false;

        var regionNumber = int.Parse(roomCode[..separatorIndex]);
        if (regionNumber < RegionOffset)
            return false;

        region = PhotonManager.Instance?.GetRegionName(regionNumber - RegionOffset) ?? "";
        maxPlayers = roomCode[separatorIndex + 1] - '0';
        return true;
    }

    /// <summary>True when a room can have this code. <see cref="DecodeRoomCode"/> also decodes codes that no room has.</summary>
    public static bool CanDecodeRoomCode(string roomCode) =>
        roomCode.Length >= MinCodeLength && DecodeRoomCode(roomCode, out var region, out var places) && places == MaxPlayers && region != "";

    public bool SetRoomCode(string roomCode)
    {
        if (!PhotonManager.IsInitialized || PhotonManager.IsUserConnectedToRoom || !CanDecodeRoomCode(roomCode))
        {
            LeaveFriendsMode();
            return false;
        }

        RoomCode = roomCode;
        IsPlayWithFriends = true;
        roomCode.CopyToClipboard();
        UpdateCost();
        return true;
    }

    /// <summary>Leaves friends mode and forgets the room's code. Pays back the price of a friends' match that hasn't begun.</summary>
    public void LeaveFriendsMode()
    {
        if (IsPlayWithFriends && FightCostDeducted && !isStartKnownToRoom)
        {
            FightCostDeducted = false;
            if (matchCurrValue > 0)
                PersistentDataManager.AdjustCurrency($"{matchCurrType}", matchCurrValue);
        }

        IsJoiningRoom = false;
        IsPlayWithFriends = false;
        RoomCode = "";
    }

    /// <summary>Asks for the code of a new room for friends. <see cref="OnRoomCodeAvailable"/> or <see cref="OnRoomCodeFailure"/> gives the answer.</summary>
    public void GetUniqueRoomCode()
    {
        if (!PhotonManager.IsUserConnectedToRoom)
            StartAttempt(GetServerRoomCode());
    }

    /// <summary>Opens a room for friends without showing its code first.</summary>
    public bool CreateUniqueRoom()
    {
        if (PhotonManager.IsUserConnectedToRoom)
            return false;

        StartAttempt(CreatePhotonUniqueRoom());
        return true;
    }

    /// <summary>Joins the friends' room that has the <see cref="RoomCode"/>. False without a code, or in a room.</summary>
    public bool JoinUniqueRoom()
    {
        if (PhotonManager.IsUserConnectedToRoom || RoomCode == "")
            return false;

        IsJoiningRoom = true;
        StartAttempt(JoinPhotonUniqueRoom(RoomCode));
        return true;
    }

    /// <summary>Gets a new <see cref="RoomCode"/>, which stays empty when none can be had.</summary>
    Steps FetchUniqueRoomCode()
    {
        if (!PhotonManager.IsUserConnected)
        {
            var connecting = KeepConnecting("");
            while (connecting.MoveNext())
                yield return connecting.Current;
        }

        RoomCode = "";
        var request = Web.Post(OnlineServices.Resolve(Settings.Text("roomCodeUrl")), [new("gameKey", Settings.Text("roomCodeKey"))]);
        yield return Until(request);
        if (request.Failure is not (WebFailure.None or WebFailure.ErrorStatus))
            yield break;

        var given = request.Succeeded && WireJson.Read(request.Text) is { } reply ? $"{reply.GetValueOrDefault("room_code")}" : "";
        var code = EncodeRoomName(given != "" ? given : PersistentDataManager.currentPlayerId);
        RoomCode = CanDecodeRoomCode(code) ? code : "";   // a player's id may hold letters
    }

    /// <summary>Shows a waiting panel while <see cref="FetchUniqueRoomCode"/> runs, then raises the signal for its result.</summary>
    Steps GetServerRoomCode()
    {
        ShowPleaseWait(Connecting);
        var fetching = FetchUniqueRoomCode();
        while (fetching.MoveNext())
            yield return fetching.Current;

        ClosePleaseWait();
        if (RoomCode != "")
            OnRoomCodeAvailable.Raise(RoomCode);
        else
        {
            LeaveFriendsMode();
            OnRoomCodeFailure.Raise();
        }
    }

    Steps CreatePhotonUniqueRoom()
    {
        ShowPleaseWait(Connecting);
        if (RoomCode == "")
        {
            var fetching = FetchUniqueRoomCode();
            while (fetching.MoveNext())
                yield return fetching.Current;
        }

        yield return NextFrame;
        if (RoomCode == "")
        {
            Refuse("");
            yield break;
        }

        IsPlayWithFriends = true;
        JoinOrCreateRoom(RoomCode, MaxPlayers, "");
    }

    void Refuse(string roomCode)
    {
        LeaveFriendsMode();
        ClosePleaseWait();
        RefundAndGoToHome($"Invalid Room Code {roomCode}", bRefund: true);
    }

    Steps JoinPhotonUniqueRoom(string roomCode)
    {
        ShowPleaseWait(Connecting);
        yield return RealSeconds(ShortPause);
        if (!CanDecodeRoomCode(roomCode))
        {
            Refuse(roomCode);
            yield break;
        }

        IsPlayWithFriends = true;
        DecodeRoomCode(roomCode, out var region, out var places);
        JoinOrCreateRoom(roomCode, places, region);
    }
}
