using Kestrova.Benchmarks.Campaign;

namespace Desktop.Tests;

/// <summary>Plays the first missions as `./bench campaign` does.</summary>
public sealed class CampaignPlayTests
{
    [Fact]
    public void The_first_ten_missions_can_be_won_one_after_the_other_with_what_they_pay()
    {
        GameAssemblies.RegisterTemplates();
        using var player = new CampaignPlayer(seed: 1, skill: 1);
        player.Play(until: campaign => campaign.Won.Count == 10, days: 2);
        Assert.Empty(player.Faults);
        Assert.Equal(10, player.Won.Count);
        Assert.All(player.Won, won => Assert.InRange(won.Flights, 1, 3));
    }
}
