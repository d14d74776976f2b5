namespace Kestrova;

/// <summary>
/// Asks players what they think of the game: when the second chapter of the story opens, and then on each new day, until they have told or
/// don't want to. For a screen that looks when it is time; the settings ask at once. Builds without a page for ratings ask nobody.
/// </summary>
public sealed class RateMyAppManager : Component
{
    const string HasAsked = "RateMyApp4thMission";
    const string LastDay = "LastDateStored";
    const string Days = "DaysInARow";
    const string IsDone = "DontShowAgain";

    /// <summary>Days on which the player may still put it off.</summary>
    const int DaysUntilPrompt = 3;

    const float LookAgain = 5;

    public void ToCheckRateCondition() => StartTask(Check());

    static Steps Check()
    {
        yield return EndOfFrame;
        if (Prefs.Has(IsDone) || !HasPage)
            yield break;

        if (!Prefs.Has(HasAsked) && PersistentDataManager.CheckMissionUnlocked(StaticDataFinder.GetMission(Mission.Story_T2_M1)))
        {
            PromptForRating();
            Prefs.Set(HasAsked, 1);
            Note(0);
            yield break;
        }

        while (Q_StateManager.self!.IsPopupActive)
            yield return Seconds(LookAgain);

        if (Prefs.Has(HasAsked))
            AskOncePerDay();
    }

    static string Today => $"{UnbiasedTime.Now.ToLocalTime():yyyy-MM-dd}";

    static void AskOncePerDay()
    {
        if (Prefs.GetText(LastDay) == Today)
            return;

        var days = Prefs.GetInt(Days) + 1;
        PromptForRating(mayRefuse: days > DaysUntilPrompt);
        Note(days);
    }

    static void Note(int days)
    {
        Prefs.Set(LastDay, Today);
        Prefs.Set(Days, days);
    }

    static string Page => Settings.Text("ratingUrl");

    public static bool HasPage => Screen.CanOpenPage(Page);

    public static void PromptForRating(bool mayRefuse = false) => D_Panel_RateMyAppPopup.Open(Rate, mayRefuse ? Stop : null);

    static void Rate()
    {
        Stop();
        Screen.OpenPage(Page);
    }

    static void Stop() => Prefs.Set(IsDone, 1);
}
