/*
 * Checks what the account form reports about wrong input, and that a connected account leads back
 * to the same player. The form cases need neither game nor services; the account case runs a
 * headless game against local services, which are disposed with the test instance.
 */
namespace Kestrova.Tests;

public sealed class AccountFormTests : IDisposable
{
    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    /// <summary>
    /// The repeated password is "over the hills" in all rows. The second row has a bad address as
    /// well as a different password, which shows that the mismatch is reported before the address.
    /// </summary>
    [Theory]
    [InlineData("", "ada@lind.example", "over the hills", "You have an empty field")]
    [InlineData("Ada", "ada", "under the hills", "Passwords are mismatch.")]
    [InlineData("Ada", "ada", "over the hills", "E Mail address is invalid")]
    public void A_form_says_what_is_wrong_with_it(string name, string email, string password, string problem) =>
        Assert.Equal(problem, new AccountForm(name, email, password, "over the hills").Problem);

    [Fact]
    public void An_account_leads_to_its_player_from_everywhere()
    {
        using var machine = new HeadlessGame(services);
        machine.Run(5);
        var form = new AccountForm("Ada Lind", "ada@lind.example", "over the hills", "over the hills");
        Assert.Null(form.Problem);
        Assert.True(machine.RunUntilAnswered(GameService.ConnectNewAccount(Login.Current!, form)).Succeeded);
        // The account was made for "Ada Lind", so the login must find names whatever their case.
        Assert.Equal(machine.PlayerId, Login.FromReply(machine.RunUntilAnswered(GameService.LogInByName("ada lind", form.Password)))!.UserId);
        Assert.Null(Login.FromReply(machine.RunUntilAnswered(GameService.LogInByName("Ada Lind", "another"))));
    }
}
