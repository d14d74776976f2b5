/*
 * Checks which radio line is heard or written when events compete, repeat or come too soon. The
 * constructor builds a game and a camera whose MissionVOScript has one named line for each kind of
 * event, so a test can tell by name what is playing. Tests cause lines through messages to the
 * script or events of MessageManagerScript, let time pass, and compare PlayingSounds or the
 * subtitles sent through OnSubtitle.
 */
namespace Kestrova.Tests;

public sealed class RadioTests : IDisposable
{
    readonly Game game = new();
    readonly MissionVOScript radio;

    public RadioTests()
    {
        static Sound Line(string name) => new("Radio/" + name, 2);
        // The name serves both as sound path and as text, so that sounds and subtitles can be
        // compared with the same words.
        static RadioLines Lines(string name, float afterSilence = 0) => new(Line(name), name, AfterSilence: afterSilence);
        var camera = new SceneObject("camera");
        camera.Add<Camera>();
        radio = camera.Add<MissionVOScript>(r =>
        {
            r.MissionStartVOSounds = Lines("start");
            r.MissionEndSuccessVOSounds = Lines("won");
            r.MissionEndFailMissionVOSounds = Lines("lost");
            r.FriendlyKilledByPlayerVOSounds = Lines("own man");
            r.RudidHitVOSounds = Lines("hit", afterSilence: 8);
            r.AAShot = Lines("missile");
            r.EnemyTank = Lines("tank");
            r.MissionLine = Line("story");
            var fallen = MissionEvent.AllyKilledByEnemy;
            r.m_MissionVOList = [new() { m_AudioClip = Line("ally"), m_MissionEvent = fallen, m_MinTimeToRepeat = 20 }];
        });
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Joins the names of the clips playing at this moment. Two at once would give "start, tank",
    /// so a comparison with a single name also proves that nothing else is heard.
    /// </summary>
    string PlayingSounds => string.Join(", ", radio.Owner.Components.OfType<SoundSource>()
        .Where(voice => voice.IsPlaying).Select(voice => voice.Clip!.Path["Radio/".Length..]));

    /// <summary>
    /// Completes the statistic's name with the killer: "Player" leads to the line for an own man,
    /// "Enemy" to the repeating event line.
    /// </summary>
    static void LoseAlly(string killer) =>
        MessageManagerScript.StatChangedEvent("AlliesKilledBy" + killer, 1, StatChangeType.Add, UniqueUnitType.None);

    [Fact]
    public void The_radio_tells_how_it_goes_without_interrupting_itself()
    {
        MessageManagerScript.MissionStartEvent();
        Assert.Equal("start", PlayingSounds);
        // Both requests come while the start line is playing. Neither may cut it off, and 3.2
        // seconds later it is the tank's line that is heard.
        radio.Send("PlayAAShot");
        radio.Send("PlayEnemyInbound", "HeavyTank");
        Assert.Equal("start", PlayingSounds);
        game.Run(3.2f);
        Assert.Equal("tank", PlayingSounds);
        game.Run(3);
        radio.Send("PlayAAShot");
        Assert.Equal("missile", PlayingSounds);
        game.Run(3);
        LoseAlly("Player");
        Assert.Equal("own man", PlayingSounds);
        // The mission's end doesn't wait: the line about the own man has just begun, and "lost"
        // takes its place at once.
        MessageManagerScript.MissionEndEvent(MissionState.Failed_TimeExpired);
        Assert.Equal("lost", PlayingSounds);
    }

    [Fact]
    public void Hits_are_told_now_and_then_and_missiles_at_once()
    {
        var read = new List<string>();
        // Cuts the prefix and the last character from the subtitle's key, which leaves the line's
        // name.
        MissionVOScript.OnSubtitle.Add((key, _) => read.Add(key["Radio_".Length..^1]));
        // 18 hits, about a second apart, give only two lines, both before the missile is announced
        // in the thirteenth round. The missile needs no silence before it, but it breaks the 8
        // seconds that a hit line needs.
        for (var second = 0; second < 18; second++)
        {
            radio.Send("PlayRudidDamaged");
            if (second == 12)
                radio.Send("PlayAAShot");

            game.Run(1.01f);
        }

        Assert.Equal(["hit", "hit", "missile"], read);
        radio.Send("PlayMissionLine");
        Assert.Equal("story", PlayingSounds);
        game.Run(6);
        radio.Send("PlayRudidDamaged");
        // Only 6 seconds have passed since the story line was started, less than the 8 of silence
        // that a hit line needs.
        Assert.Equal("", PlayingSounds);
    }

    [Fact]
    public void Each_announced_enemy_is_heard_and_written_now_and_then()
    {
        var soundCount = 0;
        var read = 0;
        MissionVOScript.OnSubtitle.Add((_, _) => read++);
        // 12 calls in 60 seconds, one every 5. The sound must come each time, the subtitle only
        // twice, so the two are held back separately.
        for (var second = 0; second < 60; second += 5)
        {
            radio.Send("PlayEnemyInbound", "HeavyTank");
            game.Run(1.1f);
            soundCount += PlayingSounds == "tank" ? 1 : 0;
            game.Run(3.9f);
        }

        Assert.Equal(12, soundCount);
        Assert.Equal(2, read);
    }

    [Fact]
    public void Lines_for_events_come_again_after_a_while_only()
    {
        MessageManagerScript.MissionStartEvent();
        game.Run(3);
        var sounds = new List<string>();
        // The losses come at 0, 5, 10 seconds and so on. With 20 seconds between repeats, only
        // those at 0 and 20 are spoken of, the first and the fifth; the others are dropped and not
        // made up for later.
        for (var i = 0; i < 8; i++)
        {
            LoseAlly("Enemy");
            sounds.Add(PlayingSounds);
            game.Run(5);
        }

        Assert.Equal(["ally", "", "", "", "ally", "", "", ""], sounds);
    }
}
