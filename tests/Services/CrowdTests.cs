/*
 * Lets a hundred clan players and a school class loose on services of their own, and then asks
 * these crowds what was lost, wrong or refused.
 */
namespace Services.Tests;

public sealed class CrowdTests
{
    /// <summary>`./bench clans` does the same with a thousand players, for longer.</summary>
    [Fact]
    public async Task In_full_clans_nobody_misses_a_word_or_a_coin()
    {
        using var services = new LocalServices();
        using var crowd = new ClanCrowd(services.Url, 100, services.Clock, services.Clock.Move);
        await crowd.Gather();
        await crowd.Live(TimeSpan.FromMinutes(2));
        Assert.Equal(0, await crowd.CountLostMessages());
        Assert.Equal(0, await crowd.CountWrongCoinsAndItems());
        // Without enough traffic, the zeros above would prove nothing.
        Assert.True(crowd.ReceivedCount > 10_000);
    }

    [Fact]
    public async Task A_class_behind_one_address_is_refused_nothing()
    {
        using var services = new LocalServices();
        Assert.Empty(await new SchoolClass(services.Url, "").PlayAndCollectRefusals());
    }
}
