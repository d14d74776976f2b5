/*
 * Checks that one BXManager at a time holds the instance and that each environment keeps its own
 * base address. Game.Step lets a newly added manager run before its state is examined.
 */
namespace Kestrova.Tests;

public class ManagerTests
{
    [Fact]
    public void A_second_manager_removes_itself()
    {
        using var backend = new FakeBackend();
        var second = new SceneObject("again").Add<BXManager>();
        backend.Game.Step();
        Assert.True(second.IsGone);
        Assert.Equal(backend.Manager, BXManager.instance);

        // Once the holder is destroyed the instance is null again, so the next manager may take
        // the place instead of removing itself.
        backend.Manager.Owner.Destroy();
        Assert.Null(BXManager.instance);
        var next = new SceneObject("next").Add<BXManager>();
        backend.Game.Step();
        Assert.Equal(next, BXManager.instance);
        Assert.Equal("BXManager: app id not set", backend.Game.Errors[^1].Message);
    }

    [Fact]
    public void An_empty_address_changes_nothing()
    {
        using var backend = new FakeBackend();
        var address = BXManager.BaseURL;
        BXManager.SetBaseUrl(ENVIRONMENT.SANDBOX, "");
        // This address belongs to an environment that is not selected yet, so BaseURL changes only
        // after env is switched below.
        BXManager.SetBaseUrl(ENVIRONMENT.PRODUCTION, "https://example.com/v1/app");
        Assert.Equal(address, BXManager.BaseURL);
        backend.Manager.env = ENVIRONMENT.PRODUCTION;
        Assert.Equal("https://example.com/v1/app", BXManager.BaseURL);
    }
}
