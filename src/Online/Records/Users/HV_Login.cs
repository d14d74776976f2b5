using Brevix;

namespace Kestrova;

/// <summary>A profile with its names, linked accounts, device and the backend's flags: the player's own, or one that a search has found.</summary>
public sealed class HV_Login : PicturedRecord
{
    HV_User? tempUser;

    public string userName = "";
    public string firstName = "";
    public string lastName = "";
    public string name = "";
    public string Email = "";
    public string roles = "";
    public string deviceID = "";
    public string device = "";
    public string hv_game_id = "";
    public string hv_device_id = "";
    public string hv_version = "";
    public string prev_hv_version = "";

    /// <summary>Nothing in the game reads this id. It belongs to a kind of linked account, as <see cref="FB_ID"/> does.</summary>
    public string HV_ID = "";

    public string FB_ID = "";
    public string FB_Email = "";
    public string FB_PicUrl = "";
    public string GP_ID = "";
    public string GP_Email = "";
    public string GP_PicUrl = "";
    public bool IsBot;
    public bool IsGuest;
    public bool IsHacker;
    public bool IsLocked;
    public bool IsDeleted;

    public string picUrl => FB_PicUrl != "" ? FB_PicUrl : GP_PicUrl;

    protected override string PictureKey => userName;
    protected override string PictureUrl => picUrl;

    public static HV_Login? Create(BXUser? user)
    {
        if (user is not { attribs.Count: > 0 })
            return null;

        var login = new HV_Login();
        login.CopyFrom(user);
        return login;
    }

    /// <summary>Attributes that the profile lacks stay as they are.</summary>
    public void CopyFrom(BXUser? user)
    {
        if (user is not { attribs.Count: > 0 })
            return;

        string Text(string key, string defaultValue) => user.attribs.TryGetValue(key, out var value) ? value ?? "" : defaultValue;
        userName = Text("username", userName);
        name = Text("name", name);
        Email = Text("email", Email);
        firstName = Text("first_name", firstName);
        lastName = Text("last_name", lastName);
        roles = Text("roles", roles);
        deviceID = Text("device_id", Text("deviceid", deviceID));
        device = Text("device", device);
        hv_game_id = Text("hv_game_id", hv_game_id);
        hv_device_id = Text("hv_device_id", hv_device_id);
        hv_version = Text("hv_version", hv_version);
        FB_ID = Text("fbid", FB_ID);
        GP_ID = Text("googleid", GP_ID);
        if (roles != "")
        {
            IsGuest = HV_User.IsGuest(roles);
            IsHacker = HV_User.IsHacker(roles);
        }

        IsBot = user.is_bot == true;
        IsDeleted = user.deleted == true;
        IsLocked = user.locked == true;

        // The profile's picture belongs to the linked account, unless the profile names that account's own picture.
        if (GP_ID != "")
            GP_PicUrl = user.picture_url ?? "";

        if (FB_ID != "")
            FB_PicUrl = user.picture_url ?? "";

        pic = user.picture;
        FB_ID = FB_ID != "" ? FB_ID : Text("FB_ID", "");
        FB_Email = Text("FB_Email", FB_Email);
        FB_PicUrl = Text("FB_PicUrl", FB_PicUrl);
        GP_ID = GP_ID != "" ? GP_ID : Text("GP_ID", "");
        GP_Email = Text("GP_Email", GP_Email);
        GP_PicUrl = Text("GP_PicUrl", GP_PicUrl);
        HV_ID = Text("HV_ID", HV_ID);
        Email = Email != "" ? Email : Text("Email", "");
    }

    /// <summary>Returns the player as others see them: the same object each time, brought up to date.</summary>
    public HV_User CreateUser()
    {
        tempUser ??= new();
        var user = tempUser;
        user.userName = userName;
        user.roles = roles;
        user.firstName = firstName;
        user.lastName = lastName;
        user.name = name;
        user.bIsGuest = IsGuest;
        user.bIsHacker = IsHacker;
        user.bIsBot = IsBot;
        user.picUrl = picUrl;
        user.SetPic(pic);
        return user;
    }
}
