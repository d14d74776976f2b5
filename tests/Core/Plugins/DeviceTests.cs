/*
 * Checks that a device id lasts as long as the game's folder, and that the shipped settings leave
 * the country address empty. ReadIdIn starts a new game on a folder below root, which outlives
 * those games until Dispose deletes it.
 */
namespace Kestrova.Tests;

public sealed class DeviceTests : IDisposable
{
    readonly string root = Directory.CreateTempSubdirectory("device").FullName;

    string ReadIdIn(string folder)
    {
        using var game = new Game(folders: GameFolders.In(Path.Combine(root, folder)));
        DeviceInfoAndroid.Initialize();
        // An id held only in Prefs would be lost here and differ at the second start in "a".
        Prefs.DeleteAll();
        return DeviceInfoManager.GetDeviceUniqueIdentifier();
    }

    [Fact]
    public void Each_installation_keeps_an_id_of_its_own()
    {
        var first = ReadIdIn("a");
        var again = ReadIdIn("a");
        var other = ReadIdIn("b");
        Assert.Equal(first, again);
        Assert.NotEqual(first, other);
        Assert.Equal(32, first.Length);
    }

    [Fact]
    public void The_shipped_configuration_names_the_game_and_no_service()
    {
        using var game = new Game();
        DeviceInfoAndroid.Initialize();
        Assert.Equal("kestrova-android", ProjectManager.Instance.GameId);
        Assert.Equal("", ProjectManager.Instance.countryUrl);
        Assert.Empty(game.Errors);
    }

    public void Dispose() => Directory.Delete(root, true);
}
