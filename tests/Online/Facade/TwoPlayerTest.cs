/*
 * Gives each test two players on the same services, and disposes of the players first, as their
 * games still talk to the services. A test may replace a player with a new one.
 */
namespace Kestrova.Tests;

/// <summary>Ada and Bora meet over the real services.</summary>
public abstract class TwoPlayerTest : IDisposable
{
    private protected readonly LocalServices services = new();
    private protected OnlinePlayer ada;
    private protected OnlinePlayer bora;

    protected TwoPlayerTest()
    {
        ada = new(services, "Ada");
        bora = new(services, "Bora");
    }

    public void Dispose()
    {
        ada.Dispose();
        bora.Dispose();
        services.Dispose();
    }

    protected static Dictionary<string, string> Texts(string key, string value) => new() { [key] = value };
}
