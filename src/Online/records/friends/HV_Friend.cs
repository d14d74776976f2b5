/*
 * Keeps what the game shows of a friend, merged in CopyFrom from the backend's attributes and, for
 * those who play, from their user record.
 */
using Brevix;

namespace Kestrova;

/// A friend of the player, who may not play the game.
public sealed class HV_Friend : PicturedRecord
{
    public string id = "", userName = "", name = "", firstName = "", lastName = "", email = "", source = "", picUrl = "";
    public HV_Friend_Status status = HV_Friend_Status.None;

    /// Null for friends who don't play.
    public HV_User? user;

    protected override string PictureKey => userName != "" ? userName : $"{firstName}_{lastName}";
    protected override string PictureUrl => picUrl;

    public void CopyFrom(BXFriend from)
    {
        // An empty attribute counts as missing, so the user's value steps in. For the name it is
        // the other way round: the user's comes first.
        string Text(string key, string? otherwise = "") => from.attrs.GetValueOrDefault(key) is { Length: > 0 } text ? text : otherwise ?? "";
        status = from.status == BXFriendStatus.REGISTERED ? HV_Friend_Status.Playing : HV_Friend_Status.NonPlaying;
        if (from.user is { } known)
            (user ??= new()).CopyFrom(known);
        (id, userName, name) = (from.id ?? "", user?.userName ?? "", user?.name ?? Text("name"));
        (firstName, lastName, email) = (Text("first_name", user?.firstName), Text("last_name", user?.lastName), Text("email", user?.email));
        (source, picUrl) = (Text("src"), Text("picture_url", user?.picUrl));
        // Must follow the names, because PictureKey is built from them: without a user name, Ann
        // Lee's picture goes under "Ann_Lee".
        SetPic(from.picture);
        PlayerPictures.Add(pic is { Width: > 0 } ? pic : null, PictureKey);
    }
}
