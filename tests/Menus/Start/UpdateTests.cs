/*
 * Checks when a player is offered another build of the game and what the offer lets him do. The
 * first two tests parse a small configuration and ask it whether a different version is to be
 * offered, with the saved country and a saved skip taking part. The third hands a finished answer
 * straight to the update manager and plays through the popup. The last covers which addresses
 * reach the window as a page to open.
 */
namespace Kestrova.Tests;

public class UpdateTests
{
    /// <summary>
    /// Holds bare fields without braces, so a row can append its own fields before the test wraps
    /// the whole in one object.
    /// </summary>
    const string EnabledFields = """
        "CurrentBuildVersion": "1.4.2b", "IsSDKEnable": true, "AppStoreUrlAndroid": "https://store.example/game"
        """;

    /// <summary>
    /// Any difference in version counts, not just a higher one: 0.9.0 is offered to a 1.4.2b build.
    /// Case is ignored, so 1.4.2B equals 1.4.2b. A null country list restricts nobody, while broken
    /// JSON yields no offer instead of an exception.
    /// </summary>
    [Theory]
    [InlineData(EnabledFields + ", \"NewVersion\": \"1.5.0\"", true)]
    [InlineData(EnabledFields + ", \"NewVersion\": \"0.9.0\"", true)]
    [InlineData(EnabledFields + ", \"NewVersion\": \"1.4.2B\"", false)]
    [InlineData(EnabledFields + ", \"NewVersion\": \"1.5.0\", \"ExcludedVersions\": [\"1.4.2B\"]", false)]
    [InlineData(EnabledFields + ", \"NewVersion\": \"1.5.0\", \"EligibleCountry\": [\"Velgia\"]", true)]
    [InlineData(EnabledFields + ", \"NewVersion\": \"1.5.0\", \"EligibleCountry\": [\"Lomna\"]", false)]
    [InlineData(EnabledFields + ", \"NewVersion\": \"1.5.0\", \"EligibleCountry\": null", true)]
    [InlineData("\"AppStoreUrlAndroid\": \"https://store.example/game\", \"NewVersion\": \"1.5.0\"", false)]
    [InlineData("\"IsSDKEnable\": true, \"AppStoreUrlIOS\": \"https://store.example/game\", \"NewVersion\": \"1.5.0\"", false)]
    [InlineData("\"NewVersion\": [", false)]
    public void The_configuration_says_who_is_offered_another_build(string rules, bool isOffered)
    {
        using var game = new Game();
        HVPluginsManager.Initialize();
        // Stored in capitals while the rows write "Velgia", so the match must ignore case here
        // too.
        HVPlayerPref.SetString("HV_PLUGINS_COUNTRY_NAME", "VELGIA");
        Assert.Equal(isOffered, GameUpdateConfigData.Parse($"{{ {rules} }}").CheckForVersionChanged());
    }

    [Fact]
    public void A_skipped_version_is_not_offered_again_but_the_next_one_is()
    {
        using var game = new Game();
        HVPluginsManager.Initialize();
        GameUpdateConfigData Rules(string version) => GameUpdateConfigData.Parse($"{{ {EnabledFields}, \"NewVersion\": \"{version}\" }}");
        // The skip is set on one parsed object and read through another, so it has to be stored
        // outside the object and tied to 1.5.0; otherwise 1.5.1 would be withheld as well.
        Rules("1.5.0").SetSkipUpdateValue(true);
        Assert.False(Rules("1.5.0").CheckForVersionChanged());
        Assert.True(Rules("1.5.1").CheckForVersionChanged());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Escape_refuses_an_offer_only_where_the_game_goes_on_without_it(bool isForced)
    {
        using var game = new Game();
        HVPluginsManager.Initialize();
        var updater = new ForceUpdateManager();
        updater.CallBackGameUpdateRecieved(new()
        {
            IsVersionChanged = true, IsForceUpdate = isForced, CurrentBuildVersion = "1.4.2", NewVersion = "1.5.0",
        });
        game.Run(1);
        game.Input.Post(InputEvent.Press(Key.Escape));
        game.Run(1);
        Assert.Equal("1.4.2|1.5.0", ForceUpdatePopUp_UGUI.buildVersion);
        // Escape completes the check for an optional update. A forced one stays open, and the game
        // ends only through its quit button.
        Assert.Equal(!isForced, updater.m_GameUpdateCheckCompleted);
        Assert.False(game.IsQuitting);
        if (!isForced)
            return;

        Scene.Get<ForceUpdatePopUp_UGUI>()!.Owner.GetAllBelow<Button>().Find(b => b.Label == "Label_Quit")!.Clicked!();
        Assert.True(game.IsQuitting);
    }

    [Theory]
    [InlineData("https://store.example/game", true)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("calculator:", false)]
    [InlineData("", false)]
    public void Only_web_pages_are_opened(string address, bool opens)
    {
        using var game = new Game();
        var openedPages = new List<Uri>();
        game.Window.PageWanted += openedPages.Add;
        // The return value and the event must agree: a refused address returns false and raises
        // nothing.
        Assert.Equal(opens, Screen.OpenPage(address));
        Assert.Equal(opens ? 1 : 0, openedPages.Count);
    }
}
