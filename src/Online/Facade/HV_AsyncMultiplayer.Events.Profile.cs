namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    public static readonly Signal<HV_Player, string?> OnUpdateProfileSuccessEvent = new();
    public static readonly Signal<HV_GameData, string?> OnUpdateGameDataSuccessEvent = new();

    /// <summary>Raised with the leagues that the player has joined, by their types.</summary>
    public static readonly Signal<IReadOnlyDictionary<string, string>, string?> OnUpdateExistingLeaguesSuccessEvent = new();

    /// <summary>The data that live events keep in the player's profile were saved. Raised with all of them, by the ids of their leagues.</summary>
    public static readonly Signal<IReadOnlyDictionary<string, string>, string?> OnUpdateExistingEventsDataSuccessEvent = new();

    /// <summary>The data that live events keep for the player's clan were saved. Raised with all of them, by the ids of their leagues.</summary>
    public static readonly Signal<IReadOnlyDictionary<string, string>, string?> OnUpdateClanExistingEventsDataSuccessEvent = new();

    public static readonly Signal<HV_ProfileScores, string?> OnUpdateProfileScoresSuccessEvent = new();
    public static readonly Signal<HV_ProfileScores, string?> OnGetProfileScoresSuccessEvent = new();
    public static readonly Signal<HV_User, string?> OnGetProfileSuccessEvent = new();
    public static readonly Signal<List<HV_Login>, string?> OnSearchProfilesSuccessEvent = new();
    public static readonly Signal<List<HV_User>, string?> OnSearchUsersSuccessEvent = new();

    /// <summary>Raised with the texts and their version.</summary>
    public static readonly Signal<HV_User, IReadOnlyDictionary<string, string>, string?, string?> OnGetUserSavedDataSuccessEvent = new();
    public static readonly Signal<HV_User, IReadOnlyDictionary<string, string>, string?> OnUpdatePlayerSavedDataSuccessEvent = new();

    public static readonly Signal<int, string, string?> OnUpdateProfileFailureEvent = new();
    public static readonly Signal<int, string, string?> OnUpdateGameDataFailureEvent = new();
    public static readonly Signal<int, string, string?> OnUpdateExistingLeaguesFailureEvent = new();
    public static readonly Signal<int, string, string?> OnUpdateExistingEventsDataFailureEvent = new();
    public static readonly Signal<int, string, string?> OnUpdateClanExistingEventsDataFailureEvent = new();
    public static readonly Signal<int, string, string?> OnUpdateProfileScoresFailureEvent = new();
    public static readonly Signal<int, string, string?> OnGetProfileScoresFailureEvent = new();
    public static readonly Signal<int, string, string?> OnGetProfileFailureEvent = new();
    public static readonly Signal<int, string, string?> OnSearchProfilesFailureEvent = new();
    public static readonly Signal<int, string, string?> OnSearchUsersFailureEvent = new();
    public static readonly Signal<int, string, string?> OnGetUserSavedDataFailureEvent = new();
    public static readonly Signal<int, string, string?> OnUpdatePlayerSavedDataFailureEvent = new();
}
