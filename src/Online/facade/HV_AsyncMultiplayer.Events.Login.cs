/*
 * Tells the game how logins, linked accounts, names and tokens turned out. Each success signal has
 * a failure signal of the same name.
 */
namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>
    /// OnLoginSuccessEvent comes after the player is initialized, SavedData is non-null and
    /// loggedInOn is set, so a listener can rely on all three.
    /// </summary>
    public static readonly Signal<HV_Player, string?> OnCreateLoginSuccessEvent = new(), OnLoginSuccessEvent = new();
    public static readonly Signal<int, string, string?> OnCreateLoginFailureEvent = new(), OnLoginFailureEvent = new();

    /// With the kind of account that was linked.
    public static readonly Signal<HV_Login_Type, string?> OnLinkAccountSuccessEvent = new();
    /// <summary>
    /// These carry nothing but the tag, so a listener that needs the new display name or device id
    /// must get it elsewhere.
    /// </summary>
    public static readonly Signal<string?> OnDeLinkSocialAccountSuccessEvent = new(), OnUpdateDeviceIDSuccessEvent = new(),
        OnUpdateDisplayNameSuccessEvent = new(), OnSetFacebookTokenSuccessEvent = new(), OnSetGooglePlusTokenSuccessEvent = new(),
        OnRegisterDeviceTokenSuccessEvent = new(), OnUnRegisterDeviceTokenSuccessEvent = new();

    /// With the new name.
    public static readonly Signal<string, string?> OnUpdateUserNameSuccessEvent = new();

    /// With the seconds until it expires.
    public static readonly Signal<long, string?> OnGetGPAccessTokenExpirySuccessEvent = new();

    public static readonly Signal<int, string, string?> OnLinkAccountFailureEvent = new(), OnDeLinkSocialAccountFailureEvent = new(),
        OnUpdateDeviceIDFailureEvent = new(), OnUpdateDisplayNameFailureEvent = new(), OnUpdateUserNameFailureEvent = new(),
        OnSetFacebookTokenFailureEvent = new(), OnSetGooglePlusTokenFailureEvent = new(), OnGetGPAccessTokenExpiryFailureEvent = new(),
        OnRegisterDeviceTokenFailureEvent = new(), OnUnRegisterDeviceTokenFailureEvent = new();
}
