/*
 * Runs the home menu and the profile screen in a simulated game and steers them with keys and
 * clicks, as a player would. The constructor calls Begin, which registers templates and sets up
 * the controllers before it loads the front end scene. A test that restarts the player has to call
 * Begin again, because the menu is needed anew. Results are read from the active screen, the texts
 * shown in the scene and the player's save.
 */
namespace Kestrova.Tests;

public sealed class ProfileTests : IDisposable
{
    readonly NewPlayer player = new();

    Game Game => player.Game;

    public ProfileTests() => Begin();

    void Begin()
    {
        GameAssemblies.RegisterTemplates();
        PlayerEnergyController.Init();
        RudidRepairController.Init();
        StatManagerScript.Init();
        Scene.Load("frontend_F");
        Game.Run(0.5f);
    }

    public void Dispose() => player.Dispose();

    static string? Screen => Q_StateManager.activeScreen?.Name;
    static string[] GetTextsBelow(string name) => [.. Scene.Find(o => o.Name == name)!.GetAllBelow<Text>().Select(text => text.ShownText)];

    void WriteName(string name)
    {
        Game.Press(Key.N);
        Game.Run(0.3f);
        Game.Type(name);
        Game.Press(Key.Enter);
        Game.Run(0.5f);
    }

    [Fact]
    public void Players_find_themselves_in_the_header_and_take_a_name_without_a_mouse()
    {
        // Tab moves the focus one step per press. The limit of 40 presses turns a profile button
        // that can't be reached into a failed assertion below instead of an endless loop.
        for (var i = 0; i < 40 && Game.Canvases.Focused?.Owner.Name != "Profile"; i++)
            Game.Press(Key.Tab);

        Game.Press(Key.Enter);
        Game.Run(0.5f);
        Assert.Equal(ProfileScreen.Name, Screen);

        WriteName("Ma.rek 1");   // dots and spaces are left out
        Assert.Equal("Marek1", player.Save.userDisplayName);
        Assert.Contains(GetTextsBelow("Screens"), words => words.EndsWith("Marek1"));
        // The crash proves that the name was already stored when Enter was handled, without an
        // orderly end of the game.
        player.CrashAndRestart();
        Assert.Equal("Marek1", player.Save.userDisplayName);
    }

    [Theory]
    [InlineData("Mare", "LoginScreen_UGUI")]          // too short
    [InlineData("MAR-FUCK-1", "SimpleYesNoPopup_UGUI")]
    [InlineData("Marek56789012345", "")]              // the field takes only twelve letters
    public void A_name_that_will_not_do_is_refused_and_can_be_mended(string name, string expectedPopup)
    {
        RUDID_PanelManager.GoToState(ProfileScreen.Name);
        Game.Run(0.5f);
        WriteName(name);
        Assert.Equal(expectedPopup, Q_StateManager.self!.CurrentActivePopup?.Name ?? "");
        // The long name has 16 characters and is cut to its first twelve, "Marek5678901", which is
        // then accepted. The other two names leave the default name in the save.
        Assert.Equal(expectedPopup == "" ? "Marek5678901" : PlayerData.DefaultPlayerName, player.Save.userDisplayName);
        if (expectedPopup == "")
            return;

        if (expectedPopup == "SimpleYesNoPopup_UGUI")
            Game.PressOrClick("Enter");

        Game.Type("x");
        // The refused text stays in the field and typing goes on at its end, so "Mare" has become
        // a text that ends in "ex".
        Assert.EndsWith(name[^1..] + "x", Scene.Get<InputField>()!.Value);
        Game.PressOrClick("Escape");
        Assert.False(Q_StateManager.self.IsPopupActive);
    }

    [Fact]
    public void Home_shows_the_three_nearest_goals_and_the_profile_all_of_them()
    {
        // Each statistic is set to a share of its goal's target, so the order by nearness is 0.9,
        // 0.6, 0.4 and 0.1. Fireworks comes fourth and has no place among the three at home. An
        // achievement without a primary condition would be skipped.
        foreach (var (achievement, share) in new[] { ("RippleFire", 0.6f), ("Gravity", 0.9f), ("Fireworks", 0.1f), ("EveryoneHome_25", 0.4f) })
            if (StaticDataFinder.GetAchievementFromPK(achievement)!.primaryEventCondition is { } goal)
                PersistentDataManager.UpdateStat($"{goal.statKey}", goal.target * share);

        PersistentDataManager.SaveStatData();
        player.Restart();
        Begin();
        string[] nearest = ["Achievement_Gravity", "Achievement_RippleFire", "Achievement_EveryoneHome"];
        Assert.Equal(nearest, Scene.Find(o => o.Name == "Label_Goals")!.GetAllBelow<Button>().Select(goal => goal.Owner.Name));
        Game.Click(nearest[0]);
        Game.Run(0.5f);
        Assert.Equal(ProfileScreen.Name, Screen);
        Assert.Contains(GetTextsBelow("Achievement_Gravity"), words => words == AchievementSeries.All.Find(series => series.Name == nearest[0])!.Goal);
        Assert.Equal(AchievementSeries.All.Count, Scene.GetAll<Ribbon>().Count());
    }
}
