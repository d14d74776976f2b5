using Brevix;

namespace Kestrova;

/// A request to the player that waits for an answer.
public abstract class HV_Request : PicturedRecord
{
    public string id = "", userName = "", name = "", firstName = "", lastName = "", email = "", source = "", picUrl = "";
    public bool bAccepted, bReplied, bExpired;
    public HV_User? user;

    protected override string PictureKey => userName != "" ? userName : $"{firstName}_{lastName}";
    protected override string PictureUrl => picUrl;

    protected void CopySender(BXUser from)
    {
        if (user is null)
            user = HV_User.Create(from)!;
        else
            user.CopyFrom(from);
        (userName, name, firstName, lastName) = (user.userName, user.name, user.firstName, user.lastName);
        (email, picUrl, source) = (user.email, user.picUrl, from.attribs.GetValueOrDefault("src") ?? "");
        SetPic(from.picture);
        PlayerPictures.Add(pic is { Width: > 0 } ? pic : null, PictureKey);
    }

    /// The sender as the answer needs them: by their login at the backend, or else by name.
    protected BXUser Sender => user?.GetBXUser() ?? new("username", userName);

    /// Notes the player's answer.
    public void Answer(bool accepted) => (bAccepted, bReplied) = (accepted, true);
}
