/*
 * Declares the signals that tell the game how logins, account links, name changes and token
 * registrations ended. The signals come in pairs: the operation's result and the tag on success,
 * or an error code, its name and the tag on failure. As static readonly fields they belong to the
 * class rather than to an instance, so a listener can subscribe before a facade object exists, and
 * the signal it holds is never swapped for another.
 */
namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    public static readonly Signal<HV_Player, string?> OnCreateLoginSuccessEvent = new();
    public static readonly Signal<HV_Player, string?> OnLoginSuccessEvent = new();
    public static readonly Signal<int, string, string?> OnCreateLoginFailureEvent = new();
    public static readonly Signal<int, string, string?> OnLoginFailureEvent = new();

    /// <summary>Raised with the kind of account that was linked.</summary>
    public static readonly Signal<HV_Login_Type, string?> OnLinkAccountSuccessEvent = new();
    /// <summary>
    /// Unlike the event for linking, this one doesn't say which kind of account it was about; a
    /// listener that needs to know has to put that in the tag.
    /// </summary>
    public static readonly Signal<string?> OnDeLinkSocialAccountSuccessEvent = new();
    public static readonly Signal<string?> OnUpdateDeviceIDSuccessEvent = new();

    /// <summary>The player has chosen which of their names is shown, such as the first name. The names themselves are the same.</summary>
    public static readonly Signal<string?> OnUpdateDisplayNameSuccessEvent = new();
    public static readonly Signal<string?> OnSetFacebookTokenSuccessEvent = new();
    public static readonly Signal<string?> OnSetGooglePlusTokenSuccessEvent = new();
    public static readonly Signal<string?> OnRegisterDeviceTokenSuccessEvent = new();
    public static readonly Signal<string?> OnUnRegisterDeviceTokenSuccessEvent = new();

    /// <summary>Raised with the new name.</summary>
    public static readonly Signal<string, string?> OnUpdateUserNameSuccessEvent = new();

    /// <summary>Raised with the seconds until the token expires.</summary>
    public static readonly Signal<long, string?> OnGetGPAccessTokenExpirySuccessEvent = new();

    /// <summary>
    /// The failure signals from here on have the same three value types, so one handler can be
    /// attached to several of them. The values don't name the operation, so such a handler has to
    /// tell them apart by the tag.
    /// </summary>
    public static readonly Signal<int, string, string?> OnLinkAccountFailureEvent = new();
    public static readonly Signal<int, string, string?> OnDeLinkSocialAccountFailureEvent = new();
    public static readonly Signal<int, string, string?> OnUpdateDeviceIDFailureEvent = new();
    public static readonly Signal<int, string, string?> OnUpdateDisplayNameFailureEvent = new();
    public static readonly Signal<int, string, string?> OnUpdateUserNameFailureEvent = new();
    public static readonly Signal<int, string, string?> OnSetFacebookTokenFailureEvent = new();
    public static readonly Signal<int, string, string?> OnSetGooglePlusTokenFailureEvent = new();
    public static readonly Signal<int, string, string?> OnGetGPAccessTokenExpiryFailureEvent = new();
    public static readonly Signal<int, string, string?> OnRegisterDeviceTokenFailureEvent = new();
    public static readonly Signal<int, string, string?> OnUnRegisterDeviceTokenFailureEvent = new();
}
