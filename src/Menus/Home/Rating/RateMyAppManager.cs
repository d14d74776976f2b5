namespace Kestrova;

/// <summary>
/// Asks players to rate the game: when the second chapter of the story opens, and then on each new day, until they have rated it or
/// refused. Nothing in the game calls <see cref="ToCheckRateCondition"/>, which checks this; the settings ask at once. Builds without a page for
/// ratings ask nobody.
/// </summary>
public sealed class RateMyAppManager : Component
{
    const string HasAskedKey = "RateMyApp4thMission";
    const string LastDayKey = "LastDateStored";
    const string DaysKey = "DaysInARow";
    const string IsDoneKey = "DontShowAgain";

    /// <summary>The number of daily prompts that players can only put off. Later prompts let them refuse for good.</summary>
    const int DaysUntilPrompt = 3;

    const float CheckInterval = 5;

    /// <summary>Asks the player for a rating if that is due.</summary>
    public void ToCheckRateCondition() => StartTask(Check());

    static Steps Check()
    {
        yield return EndOfFrame;
        if (Prefs.Has(IsDoneKey) || !HasPage)
            yield break;

        if (!Prefs.Has(HasAskedKey) && PersistentDataManager.CheckMissionUnlocked(StaticDataFinder.GetMission(Mission.Story_T2_M1)))
        {
            PromptForRating();
            Prefs.Set(HasAskedKey, 1);
            SaveDay(0);
            yield break;
        }

        while (Q_StateManager.self!.IsPopupActive)
            yield return Seconds(CheckInterval);

        if (Prefs.Has(HasAskedKey))
            AskOncePerDay();
    }

    static string Today => $"{UnbiasedTime.Now.ToLocalTime():yyyy-MM-dd}";

    static void AskOncePerDay()
    {
        if (Prefs.GetText(LastDayKey) == Today)
            return;

        var days = Prefs.GetInt(DaysKey) + 1;
        PromptForRating(mayRefuse: days > DaysUntilPrompt);   // prompts on the days before, too
        SaveDay(days);
    }

    static void SaveDay(int days)
    {
        Prefs.Set(LastDayKey, Today);
        Prefs.Set(DaysKey, days);
    }

    static string Page => Settings.Text("ratingUrl");

    public static bool HasPage => Screen.CanOpenPage(Page);

    public static void PromptForRating(bool mayRefuse = false) => D_Panel_RateMyAppPopup.Open(Rate, mayRefuse ? Stop : null);

    static void Rate()
    {
        Stop();
        Screen.OpenPage(Page);
    }

    static void Stop() => Prefs.Set(IsDoneKey, 1);
}
