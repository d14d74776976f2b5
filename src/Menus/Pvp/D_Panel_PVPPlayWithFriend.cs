namespace Kestrova;

/// <summary>Friends meet by a code: one player opens a room and passes its code on, and the others type it.</summary>
public sealed partial class D_Panel_PVPPlayWithFriend : Q_Panel
{
    public const string Name = "PVP_PlayWithFriend_UGUI";

    const PVPFightData.eFightMode Mode = PVPFightData.eFightMode.Friends;

    const int MinCodeLength = 5;
    const int MaxCodeLength = 25;

    /// <summary>Seconds for which a refusal is shown.</summary>
    const float NoticeDuration = 3;

    /// <summary>The code of the room that the player has opened.</summary>
    string roomCodeText = "";

    static PhotonConnectionHandler? Session => PhotonConnectionHandler.Instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen(PhotonConnectionHandler.OnRoomCodeAvailable, OnRoomCodeAvailable);
        Listen(PhotonConnectionHandler.OnRoomCodeFailure, () => D_Panel_SimpleOk.Open("Label_Caution", "Server_error_Msg", backKeyAnswers: true));
    }

    protected override void OnStarted()
    {
        if (PhotonManager.IsUserConnectedToRoom)
        {
            PVP_ChallengesManager.Self.ClearData();
            PhotonManager.Quit();
        }

        Session?.ConnectToServer("");
    }

    static void OnCreateRoom()
    {
        if (MatchEntry.CanEnterOrExplain(Mode))
            Session?.GetUniqueRoomCode();
    }

    void OnRoomCodeAvailable(string code)
    {
        if (code == "" || !Session!.SetRoomCode(code))
            return;

        roomCodeText = code;
        ShowRoom();
    }

    void OnGoToRoom() => GoToMatchMakingScreen(roomCodeText);

    void OnJoinRoom() => GoToMatchMakingScreen(code: m_nameInputField.Value);

    void GoToMatchMakingScreen(string code)
    {
        if (!MatchEntry.CanEnterOrExplain(Mode))
            return;

        if (Session?.SetRoomCode(code) == true)
            RUDID_PanelManager.GoToState(D_Panel_PVPMatchMakingScreen.Name);
        else
            ShowRefusal();
    }
}
