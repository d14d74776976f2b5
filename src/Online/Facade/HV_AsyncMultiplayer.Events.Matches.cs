namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>All matches, and the new ones.</summary>
    public static readonly Signal<HV_Sessions, List<HV_Session>, string?> OnGetSessionsSuccessEvent = new();

    /// <summary>Raised with the match's index in the player's list; -1 when it wasn't added.</summary>
    public static readonly Signal<HV_Session, int, string?> OnSendSessionSuccessEvent = new();

    /// <summary>The opponents that were found.</summary>
    public static readonly Signal<List<HV_User>, string?> OnGetUsersSuccessEvent = new();
    public static readonly Signal<HV_Session, HV_User, string?> OnOpponentSelectedSuccessEvent = new();

    public static readonly Signal<int, string, string?> OnGetSessionsFailureEvent = new();
    public static readonly Signal<int, string, string?> OnSendSessionFailureEvent = new();
    public static readonly Signal<int, string, string?> OnGetUsersFailureEvent = new();
    public static readonly Signal<int, string, string?> OnOpponentSelectedFailureEvent = new();
}
