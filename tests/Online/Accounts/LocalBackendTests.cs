/*
 * Checks the backend that answers without a network: it logs in any name, and its save unpacks to
 * nothing.
 */
namespace Kestrova.Tests;

public class LocalBackendTests
{
    [Fact]
    public void The_local_backend_lets_everybody_in_and_has_nobodys_save()
    {
        using var game = new Game();
        // Any log entry fails the test, so the quotes in the name must survive the reply's JSON
        // without a complaint.
        game.Log.Written += (_, text) => Assert.Fail(text);
        IGameBackend server = new LocalBackend();
        var login = new GenericDTO(server.Login("a \"b\""));
        Assert.Equal("a \"b\"", login["user_id"].AsString);
        Assert.NotEmpty(login["skey"].AsString!);
        var load = new GenericDTO(server.LoadGame());
        Assert.True(load["success"].AsBool);
        Assert.Null(SavePackage.Unpack("somebody", load["game_state"].AsString!));
    }
}
