using Kestrova.Benchmarks.Battle;

namespace Desktop.Tests;

/// <summary>Short runs of `./bench lessons`.</summary>
public class FirstHourTests
{
    [Fact]
    public async Task A_new_player_wins_the_first_mission_of_the_story_by_following_the_lessons()
    {
        GameAssemblies.RegisterTemplates();
        Assert.DoesNotContain(false, await Task.WhenAll(
            Task.Run(() => FirstHourBench.WinsStory(InputDevices.Mouse, (1280, 720), seed: 1)),
            Task.Run(() => FirstHourBench.WinsStory(InputDevices.Keys, (2560, 1080), seed: 2))));
    }

    [Fact]
    public void There_is_a_way_on_after_a_toddler_has_played_with_the_menu()
    {
        GameAssemblies.RegisterTemplates();
        Assert.All(Enumerable.Range(0, 5).AsParallel().Select(seed => FirstHourBench.CanWinAfterMonkeyTest(seed, seconds: 60)), Assert.True);
    }
}
