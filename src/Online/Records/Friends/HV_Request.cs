using Brevix;

namespace Kestrova;

/// <summary>A request to the player that waits for an answer.</summary>
public abstract class HV_Request : PicturedRecord
{
    public string id = "";
    public string userName = "";
    public string name = "";
    public string firstName = "";
    public string lastName = "";
    public string email = "";

    /// <summary>The social network that knows the sender; empty if the backend names none.</summary>
    public string source = "";
    public string picUrl = "";
    public bool bAccepted;
    public bool bReplied;
    public bool bExpired;
    public HV_User? user;

    protected override string PictureKey => userName != "" ? userName : $"{firstName}_{lastName}";
    protected override string PictureUrl => picUrl;

    /// <summary>Copies the sender's profile, but loads no picture: no screen shows it, and strangers can send requests to thousands.</summary>
    protected void CopySender(BXUser from)
    {
        user ??= new();
        user.CopyFrom(from, loadsPicture: false);
        userName = user.userName;
        name = user.name;
        firstName = user.firstName;
        lastName = user.lastName;
        email = user.email;
        picUrl = user.picUrl;
        source = from.attribs.GetValueOrDefault("src") ?? "";
        SetPic(from.picture);
        if (pic is { Width: > 0 })
            PlayerPictures.Add(pic, PictureKey);
    }

    /// <summary>The backend's object for the sender, made from their profile or else from their name.</summary>
    protected BXUser Sender => user?.GetBXUser() ?? new("username", userName);

    /// <summary>Notes the player's answer.</summary>
    public void Answer(bool isAccepted)
    {
        bAccepted = isAccepted;
        bReplied = true;
    }
}
