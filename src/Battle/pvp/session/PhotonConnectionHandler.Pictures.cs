namespace Kestrova;

/// The faces and flags of everybody in the room.
public sealed partial class PhotonConnectionHandler
{
    bool bUseFBLoadPicture = true;

    void ForgetPictures() { }
    void ShowPictures(int an, bool isNew) { }
    void SeeToPictures() { }
    void OnBotRemoved(int an) { }
}
