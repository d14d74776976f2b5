/*
 * Initialises the plugins and the server layer in a game without a screen, points them at local
 * services, and reads back the server's time, an address and the switches. Inventory, teardown and
 * a new start follow in the same game, so the order of the steps matters.
 */
namespace Kestrova.Tests;

public class ServerLayerTests
{
    [Fact]
    public void Requests_to_the_backend_go_to_the_services_in_use()
    {
        using var game = new Game();
        game.Web.FramesWaitForReplies = true;
        HVPluginsManager.Initialize();
        HV_ServerLayer.Init();
        // The second call must change nothing: just one root named BXManager may exist afterwards.
        HV_ServerLayer.Init();
        Assert.Single(game.Roots, root => root.Name == "BXManager");
        using var services = new LocalServices();
        OnlineServices.Use(services.Url);
        var time = 0L;
        Brevix.Events.Timer.OnCurrentTimeRequestSuccess.Add((now, _, _) => time = now);
        Brevix.Timer.GetCurrentTime();
        Assert.True(game.RunUntil(() => time > 0, 10));
        Assert.Equal(services.Url + "hvgamesapi/fetchRunningLeague", HV_ServerLayer.RunningLeaguesUrl_HV);
        Assert.True(HV_ServerLayer.Settings.enableLeagues && HV_ServerLayer.Settings.enableChat && HV_ServerLayer.Settings.enableGifting);

        var ada = new BXUser("username", "ada");
        var bob = new BXUser("username", "bob");
        HV_ServerLayer.InitInventory(ada);
        HV_ServerLayer.InitInventory(bob);
        // The first owner stays: the later call for bob doesn't replace ada's inventory.
        Assert.Same(ada, HV_ServerLayer.BXUserInventory!.owner);
        HV_ServerLayer.ClearAll();
        Assert.Null(BXManager.instance);
        // ClearAll has taken the manager away, so Init has to build a new one.
        HV_ServerLayer.Init();
        Assert.Equal("kestrova", BXManager.instance!.app_id);
        Assert.Empty(game.Errors);
    }
}
