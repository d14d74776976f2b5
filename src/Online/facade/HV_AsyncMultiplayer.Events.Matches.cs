namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    /// All of them, and those that are new.
    public static readonly Signal<HV_Sessions, List<HV_Session>, string?> OnGetSessionsSuccessEvent = new();

    /// With its place among the player's; -1 when it wasn't kept.
    public static readonly Signal<HV_Session, int, string?> OnSendSessionSuccessEvent = new();

    /// Opponents that were found.
    public static readonly Signal<List<HV_User>, string?> OnGetUsersSuccessEvent = new();
    public static readonly Signal<HV_Session, HV_User, string?> OnOpponentSelectedSuccessEvent = new();

    public static readonly Signal<int, string, string?> OnGetSessionsFailureEvent = new(), OnSendSessionFailureEvent = new(),
        OnGetUsersFailureEvent = new(), OnOpponentSelectedFailureEvent = new();
}
