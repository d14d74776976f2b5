/*
 * Plays a new account from its creation to its logout against running services. It follows the
 * player's money and login state to show that the connection reward is paid once and that logging
 * out waits for the services.
 */
namespace Kestrova.Tests;

public sealed class AccountTests : Machines
{
    void Fill(string name, string password)
    {
        game.Click("Name");
        game.Type(name);
        game.Click("Password");
        game.Type(password);
    }

    void OpenOptions()
    {
        RUDID_PanelManager.GoToState(D_Panel_Options.Name);
        game.Run(1);
    }

    [Fact]
    public void The_first_connection_pays_once_and_a_logout_never_costs_progress()
    {
        Play("desk");
        var (cash, gold) = (Cash, PersistentDataManager.GetCurrencyOwned("Premium"));
        OpenOptions();
        game.Click("Zuvez account");
        game.Run(1);
        Fill("Ada Lind", "over the hills");
        game.Click("New account");
        game.Run(5);
        Assert.Equal(AccountReward.Name, Popup);
        Assert.Equal((cash + 500, gold + 5), (Cash, PersistentDataManager.GetCurrencyOwned("Premium")));
        game.Press(Key.Enter);
        Assert.True(FacebookManager.LoggedIn && PersistentDataManager.PlayerConnectedToFacebook());

        // The logout is tried while the services restart. It must be refused with a message,
        // leaving the player logged in and his money, reward included, unchanged.
        services.Restart(meanwhile: () =>
        {
            LogOut();
            Assert.Equal("SimpleOkPopup_UGUI", Popup);
            game.Press(Key.Enter);
        });
        Assert.Equal((cash + 500, true), (Cash, FacebookManager.LoggedIn));
        // Gives the game time to reach the services again; the same logout then succeeds.
        game.Run(40);
        LogOut();
        Assert.False(FacebookManager.LoggedIn);
        Assert.Empty(game.Errors);
    }

    void LogOut()
    {
        OpenOptions();
        game.Click("Zuvez account");
        game.Run(1);
        game.Click("Log out");
        game.Run(1);
        // The second click answers the confirmation that the first one opens.
        game.Click("Log out");
        game.Run(60);
    }
}
