using Brevix;

namespace Kestrova;

/// <summary>One side of a match.</summary>
public sealed class HV_SessionUserInfo : PicturedRecord
{
    HV_User? user;

    /// <summary>The player's unique id, not the name that others see.</summary>
    public string userName = "";
    public string firstName = "";
    public string lastName = "";
    public string email = "";
    public string name = "";
    public string customData = "";

    /// <summary>The name of an emblem that the game draws, or the address of a picture.</summary>
    public string picUrl = "";
    public bool bIsBot;
    public bool bIsCreator;
    public double score;

    /// <summary>Whether this side may still take revenge, not how far the match is.</summary>
    public HV_Session_State state;
    public HV_GameData? gameData;
    public HV_ProfileScores? profileScores;

    protected override string PictureKey => userName;
    protected override string PictureUrl => picUrl;

    /// <summary>Copies the profile; missing attributes become empty.</summary>
    internal void CopyFrom(BXUser from)
    {
        string Text(string key) => from.attribs.GetValueOrDefault(key) ?? "";
        userName = Text("username");
        name = Text("name");
        firstName = Text("first_name");
        lastName = Text("last_name");
        email = Text("email");
        bIsBot = from.is_bot == true;
    }

    /// <summary>Copies the player's data at the start of the match.</summary>
    internal void CopyFrom(HV_User from)
    {
        userName = from.userName;
        name = from.name;
        firstName = from.firstName;
        lastName = from.lastName;
        email = from.email;
        picUrl = from.picUrl;
        bIsBot = from.bIsBot;
        customData = from.customData;
        gameData = from.gameData;
        profileScores = from.profileScores ?? new() { userName = userName };
        SetPic(from.pic);
    }

    /// <summary>Replaces the picture that came with the match.</summary>
    internal void CopyPicture(BXUser from)
    {
        picUrl = from.picture_url ?? picUrl;
        SetPic(from.picture);
    }

    public HV_User? GetUser()
    {
        if (userName == "")
            return user;

        user ??= new();
        user.userName = userName;
        user.name = name;
        user.firstName = firstName;
        user.lastName = lastName;
        user.email = email;
        user.picUrl = picUrl;
        user.bIsBot = bIsBot;
        if (profileScores is { } scores)
        {
            user.profileScores = scores;
            user.country = scores.country;
            user.latitude = scores.latitude;
            user.longitude = scores.longitude;
        }

        user.profileScores ??= new() { userName = userName, name = name };
        return user;
    }
}
