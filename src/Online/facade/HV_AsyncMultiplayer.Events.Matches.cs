namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    /// All matches, and the new ones.
    public static readonly Signal<HV_Sessions, List<HV_Session>, string?> OnGetSessionsSuccessEvent = new();

    /// With the match's index in the player's list; -1 when it wasn't added.
    public static readonly Signal<HV_Session, int, string?> OnSendSessionSuccessEvent = new();

    /// The opponents that were found.
    public static readonly Signal<List<HV_User>, string?> OnGetUsersSuccessEvent = new();
    public static readonly Signal<HV_Session, HV_User, string?> OnOpponentSelectedSuccessEvent = new();

    public static readonly Signal<int, string, string?> OnGetSessionsFailureEvent = new(), OnSendSessionFailureEvent = new(),
        OnGetUsersFailureEvent = new(), OnOpponentSelectedFailureEvent = new();
}
