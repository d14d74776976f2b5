/*
 * Tells the game how reading, changing and searching profiles, scores and saved data turned out.
 * Each success signal has a failure signal of the same name.
 */
namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    public static readonly Signal<HV_Player, string?> OnUpdateProfileSuccessEvent = new();
    public static readonly Signal<HV_GameData, string?> OnUpdateGameDataSuccessEvent = new();

    /// With all data that are kept, by the ids of their leagues.
    public static readonly Signal<IReadOnlyDictionary<string, string>, string?> OnUpdateExistingLeaguesSuccessEvent = new(),
        OnUpdateExistingEventsDataSuccessEvent = new(), OnUpdateClanExistingEventsDataSuccessEvent = new();

    /// <summary>
    /// Writing and reading scores give the same type, so one handler can take both.
    /// </summary>
    public static readonly Signal<HV_ProfileScores, string?> OnUpdateProfileScoresSuccessEvent = new(), OnGetProfileScoresSuccessEvent = new();
    public static readonly Signal<HV_User, string?> OnGetProfileSuccessEvent = new();
    /// <summary>
    /// This search yields HV_Login entries, while the one for users yields HV_User objects, so
    /// their handlers can't be exchanged.
    /// </summary>
    public static readonly Signal<List<HV_Login>, string?> OnSearchProfilesSuccessEvent = new();
    public static readonly Signal<List<HV_User>, string?> OnSearchUsersSuccessEvent = new();

    /// With the texts and their version.
    public static readonly Signal<HV_User, IReadOnlyDictionary<string, string>, string?, string?> OnGetUserSavedDataSuccessEvent = new();
    /// <summary>
    /// No version here: the third value is the tag, whereas in OnGetUserSavedDataSuccessEvent the
    /// third is the version and the tag comes fourth.
    /// </summary>
    public static readonly Signal<HV_User, IReadOnlyDictionary<string, string>, string?> OnUpdatePlayerSavedDataSuccessEvent = new();

    public static readonly Signal<int, string, string?> OnUpdateProfileFailureEvent = new(), OnUpdateGameDataFailureEvent = new(),
        OnUpdateExistingLeaguesFailureEvent = new(), OnUpdateExistingEventsDataFailureEvent = new(),
        OnUpdateClanExistingEventsDataFailureEvent = new(), OnUpdateProfileScoresFailureEvent = new(), OnGetProfileScoresFailureEvent = new(),
        OnGetProfileFailureEvent = new(), OnSearchProfilesFailureEvent = new(), OnSearchUsersFailureEvent = new(),
        OnGetUserSavedDataFailureEvent = new(), OnUpdatePlayerSavedDataFailureEvent = new();
}
