/*
 * Keeps one side of a match as flat fields and turns them back into an HV_User on request. Either
 * CopyFrom overload fills the fields, from a service profile or from a player record, and
 * CopyPicture may replace the picture afterwards. GetUser writes the fields into one cached user,
 * so later changes here reach that user only at the next call.
 */
using Brevix;

namespace Kestrova;

/// One side of a match.
public sealed class HV_SessionUserInfo : PicturedRecord
{
    HV_User? user;

    public string userName = "", firstName = "", lastName = "", email = "", name = "", customData = "", picUrl = "";
    public bool bIsBot, bIsCreator;
    public double score;
    public HV_Session_State state;
    public HV_GameData? gameData;
    public HV_ProfileScores? profileScores;

    protected override string PictureKey => userName;
    protected override string PictureUrl => picUrl;

    /// Takes over the profile; missing attributes become empty.
    internal void CopyFrom(BXUser from)
    {
        string Text(string key) => from.attribs.GetValueOrDefault(key) ?? "";
        (userName, name, firstName, lastName, email) = (Text("username"), Text("name"), Text("first_name"), Text("last_name"), Text("email"));
        bIsBot = from.is_bot == true;
    }

    /// Takes over the player's data at the start of the match.
    internal void CopyFrom(HV_User from)
    {
        (userName, name, firstName, lastName, email, picUrl) = (from.userName, from.name, from.firstName, from.lastName, from.email, from.picUrl);
        (bIsBot, customData, gameData) = (from.bIsBot, from.customData, from.gameData);
        profileScores = from.profileScores ?? new() { userName = userName };
        // A null picture is ignored by SetPic, so one that is already here stays.
        SetPic(from.pic);
    }

    /// Replaces the picture that came with the match.
    internal void CopyPicture(BXUser from)
    {
        // Null keeps the address, but an empty one replaces it.
        picUrl = from.picture_url ?? picUrl;
        SetPic(from.picture);
    }

    public HV_User? GetUser()
    {
        // Without a user name nothing is copied: the result is the user built earlier, or null if
        // there was none.
        if (userName == "")
            return user;
        user ??= new();
        (user.userName, user.name, user.firstName, user.lastName) = (userName, name, firstName, lastName);
        (user.email, user.picUrl, user.bIsBot) = (email, picUrl, bIsBot);
        // Country and position come only from the scores; without them the cached user keeps what
        // it had.
        if (profileScores is { } known)
            (user.profileScores, user.country, user.latitude, user.longitude) = (known, known.country, known.latitude, known.longitude);
        // Reached without scores after copying a BXUser, which brings none. The new ones go to the
        // user, not into this record.
        user.profileScores ??= new() { userName = userName, name = name };
        return user;
    }
}
