/*
 * Checks that choosing a service address once is enough for the plugins to find their settings,
 * currency rates and country there.
 */
namespace Kestrova.Tests;

public class PluginServicesTests
{
    [Fact]
    public void The_plugins_ask_the_services_in_use_wherever_they_are()
    {
        using var game = new Game();
        game.Web.FramesWaitForReplies = true;
        HVPluginsManager.Initialize();
        // Before a service is chosen the address is empty. Use, called below, fills in the
        // plugins' addresses, so it has to come before the plugins that ask for data.
        Assert.Equal("", ProjectManager.Instance.inboxSystemUrl);

        using var services = new LocalServices();
        OnlineServices.Use(services.Url);
        var isConfigured = false;
        var hasRates = false;
        var country = "";
        GameBalancingPlugin.Initialize("English", shouldDownloadNewsFeedImages: false, () => isConfigured = true, isNewsFeedsEnabled: false);
        HVCurrencyUtil.Initialize(() => hasRates = true);
        HVCountryUtil.GetCountryCode_Callback(code => country = code);
        // The three answers arrive in callbacks in no fixed order, so the test waits until all
        // have come.
        Assert.True(game.RunUntil(() => isConfigured && hasRates && country != "", 30));
        Assert.Equal(DeviceInfoManager.GetBuildVersion(), PluginsManager.GetVariableValue("GAME_VERSION"));
        Assert.True(HVCurrencyUtil.GetPriceInUSD(100, "EUR") > 0);
        Assert.Equal(services.Url + "prices/", ProjectManager.Instance.pricingToolUrl_v2);
    }
}
