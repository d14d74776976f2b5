/*
 * Plays through the cheat popup and the debug console in a NewPlayer's game, to check that their
 * commands change the persistent player data. The first test clicks the popup's buttons by their
 * labels, restarts the player and reads the data again. The second calls the console component
 * directly, because its scene object is already gone after a second.
 */
namespace Kestrova.Tests;

public class CheatTests
{
    [Fact]
    public void Developers_change_the_real_save()
    {
        using var player = new NewPlayer();
        new Template("CheatTests/Cheats", D_Panel_CheatPopup.BuildControls).New();
        void Click(string button) => player.Game.Click(button);
        // Currencies are looked up by the name of their enum value, so CurrencyType.Standard is
        // asked for as "Standard".
        static int GetBalance(CurrencyType currency) => PersistentDataManager.GetCurrencyOwned($"{currency}");

        player.Game.Step();
        Click("Empty");
        Assert.Equal(0, GetBalance(CurrencyType.Standard));
        Click("Fill");
        Assert.Equal(500_000, GetBalance(CurrencyType.Standard));
        Assert.Equal(15_000, GetBalance(CurrencyType.Premium));

        Click("Upgrade its weapons");   // one of the slots is empty, which must not matter
        Click("Everything");
        Click("Next rank");
        Click("Win this mission");
        Click("AllMissionsLocked");
        Assert.True(PersistentDataManager.allowLockedMissionSelect);
        Click("Game speed");
        player.Game.Step();
        Click("TIME ++");
        player.Game.Step();
        Assert.Equal(2, Time.Scale);
        Assert.Empty(player.Game.Errors);

        // The checks below come after a restart, so they hold for what a returning player finds
        // and not just for what the running game had in memory.
        player.Restart();
        Assert.All(StaticDataFinder.GetAllWeapons(), weapon => Assert.True(PersistentDataManager.IsWeaponUnlocked(weapon.pk)));
        Assert.Equal(1, PersistentDataManager.GetPlayerRank());
        Assert.Equal(5, PersistentDataManager.GetPlayerWeaponData("Cannon_K4C1")!.upgradeLevel);
        Assert.True(PersistentDataManager.CheckMissionEventCompleted(nameof(Mission.Challenge_T1_C1)));
    }

    [Fact]
    public void The_console_does_not_stay_but_does_what_it_is_told()
    {
        using var player = new NewPlayer();
        var console = new SceneObject("Console").Add<Debugger>();
        player.Game.Run(1);
        Assert.Null(Scene.FindByPath("Console"));
        Assert.Equal("FPS : 30", console.FPS);

        console.GiveEveryThing();
        Assert.Equal(3, PersistentDataManager.playerData!.unlockedDrones.Count);
        // One call leaves a single key in Prefs, but playerData is still there after the second.
        console.ClearDeviceData();
        Assert.Equal(["SideLoadingVersion"], Prefs.AllKeys);
        console.ClearDeviceData();
        Assert.NotNull(PersistentDataManager.playerData);
        console.ClearDeviceData();   // the third call also starts the game over
        Assert.Null(PersistentDataManager.playerData);
    }
}
