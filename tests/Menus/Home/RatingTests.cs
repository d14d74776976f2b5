/*
 * Checks on which days the player is asked to rate the game. The test writes the address of the
 * page into a modified copy of the data, starts a player with it, and then moves the clock on by
 * one day per answer. OpenMenu loads the front end and lets the manager decide whether to ask, and
 * IsAsked looks for the question's buttons.
 */
namespace Kestrova.Tests;

public sealed class RatingTests : IDisposable
{
    /// <summary>
    /// Both fields are set by the test and not in a constructor, since the data depend on the
    /// test's parameters and must exist before the player starts from their folder.
    /// </summary>
    NewPlayer player = null!;
    ModifiedData data = null!;

    public void Dispose()
    {
        player.Dispose();
        data.Dispose();
    }

    /// <summary><paramref name="answers"/> are the player's, one for each day.</summary>
    [Theory]
    [InlineData("https://ratings.example", "No No No No No")]   // "No" means later, and at the fifth question never
    [InlineData("https://ratings.example", "No Yes")]
    [InlineData("", "")]
    public void The_player_is_asked_once_a_day_until_they_answer_if_there_is_a_page_for_ratings(string page, string answers)
    {
        data = new("settings.private.json", $$"""{ "ratingUrl": "{{page}}" }""");
        player = new(data.Folder);
        GameAssemblies.RegisterTemplates();
        PlayerEnergyController.Init();
        PersistentDataManager.SetMissionEventCompleted(nameof(Mission.Challenge_T2_C1), isInGame: true);   // opens the second chapter of the story
        var day = new DateTimeOffset(2027, 1, 1, 12, 0, 0, TimeSpan.Zero);
        // Two empty answers are appended, so two more days without a question follow the last
        // answer. "No Yes" gives No, Yes and two quiet days. An empty text splits into one empty
        // entry, which makes three.
        foreach (var answer in answers.Split(' ').Append("").Append(""))
        {
            day = day.AddDays(1);
            HVTimer.Instance.StartStopwatch(day.ToUnixTimeMilliseconds());   // sets the clock
            OpenMenu();
            Assert.Equal(answer != "", IsAsked);
            if (answer == "")
                continue;

            player.Game.Click(answer);
            player.Game.Run(0.5f);
            // The menu is opened again on the same day, when no second question may come.
            OpenMenu();
            Assert.False(IsAsked);
        }
    }

    bool IsAsked => player.Game.HasControl("Label_RateThisAppRateButton") || player.Game.HasControl("Yes");

    void OpenMenu()
    {
        Scene.Load("frontend_F");
        player.Game.Run(0.5f);
        new SceneObject("Rating").Add<RateMyAppManager>().ToCheckRateCondition();   // asks if that is due
        player.Game.Run(1);
    }
}
