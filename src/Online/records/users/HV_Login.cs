/*
 * Gathers a login's identity, linked accounts and flags from the attributes of a service profile.
 * Create accepts only a profile with attributes and leaves the reading to CopyFrom, which can run
 * again on the same login to merge a newer profile. CreateUser passes the public part on to one
 * cached HV_User, which changes only when that method is called again.
 */
using Brevix;

namespace Kestrova;

/// The player's login: linked accounts, this device, and the backend's flags.
public sealed class HV_Login : PicturedRecord
{
    HV_User? tempUser;

    public string userName = "", firstName = "", lastName = "", name = "", Email = "", roles = "";
    public string deviceID = "", device = "", hv_game_id = "", hv_device_id = "", hv_version = "", prev_hv_version = "";
    public string HV_ID = "", FB_ID = "", FB_Email = "", FB_PicUrl = "", GP_ID = "", GP_Email = "", GP_PicUrl = "";
    public bool IsBot, IsGuest, IsHacker, IsLocked, IsDeleted;

    /// <summary>
    /// The FB picture wins; the GP one counts only while the other is empty.
    /// </summary>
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

    /// Attributes that the profile lacks stay as they are.
    public void CopyFrom(BXUser? user)
    {
        // A profile without attributes changes nothing, not even the flags or the picture.
        if (user is not { attribs.Count: > 0 })
            return;
        // A key that is present with null empties the field; only a missing key gives the
        // fallback. Calls can be nested: "device_id" wins over "deviceid", and the old value comes
        // last.
        string Text(string key, string otherwise) => user.attribs.TryGetValue(key, out var value) ? value ?? "" : otherwise;
        (userName, name, Email) = (Text("username", userName), Text("name", name), Text("email", Email));
        (firstName, lastName, roles) = (Text("first_name", firstName), Text("last_name", lastName), Text("roles", roles));
        (deviceID, device) = (Text("device_id", Text("deviceid", deviceID)), Text("device", device));
        (hv_game_id, hv_device_id, hv_version) = (Text("hv_game_id", hv_game_id), Text("hv_device_id", hv_device_id), Text("hv_version", hv_version));
        (FB_ID, GP_ID) = (Text("fbid", FB_ID), Text("googleid", GP_ID));
        // With empty roles both flags keep their earlier values, unlike the three flags after
        // them, where null counts as false.
        if (roles != "")
            (IsGuest, IsHacker) = (HV_User.IsGuest(roles), HV_User.IsHacker(roles));
        (IsBot, IsDeleted, IsLocked) = (user.is_bot == true, user.deleted == true, user.locked == true);

        // The profile's picture belongs to the linked account, unless the profile names that account's own picture.
        if (GP_ID != "")
            GP_PicUrl = user.picture_url ?? "";
        // Tested before the ID falls back to the "FB_ID" attribute, so an ID that first arrives
        // that way doesn't take the profile's picture address in this pass.
        if (FB_ID != "")
            FB_PicUrl = user.picture_url ?? "";
        // Set directly, because SetPic would ignore null and keep the old picture.
        pic = user.picture;
        (FB_ID, FB_Email, FB_PicUrl) = (FB_ID != "" ? FB_ID : Text("FB_ID", ""), Text("FB_Email", FB_Email), Text("FB_PicUrl", FB_PicUrl));
        (GP_ID, GP_Email, GP_PicUrl) = (GP_ID != "" ? GP_ID : Text("GP_ID", ""), Text("GP_Email", GP_Email), Text("GP_PicUrl", GP_PicUrl));
        (HV_ID, Email) = (Text("HV_ID", HV_ID), Email != "" ? Email : Text("Email", ""));
    }

    /// The player as others see them; the same object each time.
    public HV_User CreateUser()
    {
        var user = tempUser ??= new();
        (user.userName, user.roles, user.firstName, user.lastName, user.name) = (userName, roles, firstName, lastName, name);
        (user.bIsGuest, user.bIsHacker, user.bIsBot, user.picUrl) = (IsGuest, IsHacker, IsBot, picUrl);
        // A login without a picture leaves the user's earlier one in place.
        user.SetPic(pic);
        return user;
    }
}
