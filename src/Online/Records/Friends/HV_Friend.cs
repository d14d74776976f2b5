using Brevix;

namespace Kestrova;

/// <summary>A friend of the player, who may not play the game.</summary>
public sealed class HV_Friend : PicturedRecord
{
    public string id = "";
    public string userName = "";
    public string name = "";
    public string firstName = "";
    public string lastName = "";
    public string email = "";
    public string source = "";
    public string picUrl = "";
    public HV_Friend_Status status = HV_Friend_Status.None;

    /// <summary>Null for friends who don't play.</summary>
    public HV_User? user;

    protected override string PictureKey => userName != "" ? userName : $"{firstName}_{lastName}";
    protected override string PictureUrl => picUrl;

    public void CopyFrom(BXFriend from)
    {
        string Text(string key, string? defaultValue = "") => from.attrs.GetValueOrDefault(key) is { Length: > 0 } text ? text : defaultValue ?? "";
        status = from.status == BXFriendStatus.REGISTERED ? HV_Friend_Status.Playing : HV_Friend_Status.NonPlaying;
        if (from.user is { } backendUser)
        {
            user ??= new();
            user.CopyFrom(backendUser);
        }

        id = from.id ?? "";
        userName = user?.userName ?? "";
        name = user?.name ?? Text("name");
        firstName = Text("first_name", user?.firstName);
        lastName = Text("last_name", user?.lastName);
        email = Text("email", user?.email);
        source = Text("src");
        picUrl = Text("picture_url", user?.picUrl);
        SetPic(from.picture);
        if (pic is { Width: > 0 })
            PlayerPictures.Add(pic, PictureKey);
    }
}
