/*
 * Checks which radio line plays after which event, and when one has to wait or is dropped. The
 * constructor puts the radio on a camera with named clips, tests raise game events or send
 * messages, and Heard tells what is playing. Each test gets a new instance, and so a new game.
 */
namespace Kestrova.Tests;

public sealed class RadioTests : IDisposable
{
    readonly Game game = new();
    readonly MissionVOScript radio;

    public RadioTests()
    {
        static Sound Line(string name) => new("Radio/" + name, 2);
        var camera = new SceneObject("camera");
        camera.Add<Camera>();
        radio = camera.Add<MissionVOScript>(r =>
        {
            (r.MissionStartVOSounds, r.MissionEndSuccessVOSounds, r.MissionEndFailMissionVOSounds) =
                (Line("start"), Line("won"), Line("lost"));
            (r.FriendlyKilledByPlayerVOSounds, r.RudidHitVOSounds, r.AAShot, r.EnemyTank) =
                (Line("own man"), Line("hit"), Line("missile"), Line("tank"));
            var fallen = MissionEvent.AllyKilledByEnemy;
            r.m_MissionVOList = [new() { m_AudioClip = Line("ally"), m_MissionEvent = fallen, m_MinTimeToRepeat = 20 }];
        });
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Empty when nothing plays. Two lines at once would give "start, tank", so comparing with one
    /// name also proves that no other voice is speaking.
    /// </summary>
    string Heard => string.Join(", ", radio.Owner.Components.OfType<SoundSource>()
        .Where(voice => voice.IsPlaying).Select(voice => voice.Clip!.Path["Radio/".Length..]));

    static void Lose(string whose) =>
        MessageManagerScript.StatChangedEvent("AlliesKilledBy" + whose, 1, StatChangeType.Add, UniqueUnitType.None);

    [Fact]
    public void The_radio_tells_how_it_goes_without_interrupting_itself()
    {
        MessageManagerScript.MissionStartEvent();
        Assert.Equal("start", Heard);
        // Both requests come while the start line plays. The missile's is lost, while the tank's
        // is heard once the radio is free.
        radio.Send("PlayAAShot");
        radio.Send("PlayEnemyInbound", "HeavyTank");
        Assert.Equal("start", Heard);
        game.Run(3.2f);
        Assert.Equal("tank", Heard);
        game.Run(3);
        radio.Send("PlayAAShot");
        Assert.Equal("missile", Heard);
        game.Run(3);
        Lose("Player");
        Assert.Equal("own man", Heard);
        // The end of the mission doesn't wait: it replaces the line that began just before.
        MessageManagerScript.MissionEndEvent(MissionState.Failed_TimeExpired);
        Assert.Equal("lost", Heard);
    }

    [Fact]
    public void Lines_for_events_come_again_after_a_while_only()
    {
        MessageManagerScript.MissionStartEvent();
        game.Run(3);
        var heard = new List<string>();
        // The losses come at 0, 5, 10 and so on up to 35 s. With m_MinTimeToRepeat at 20, only
        // those at 0 and 20 s are spoken, which are entries 0 and 4.
        for (var i = 0; i < 8; i++)
        {
            Lose("Enemy");
            heard.Add(Heard);
            game.Run(5);
        }
        Assert.Equal(["ally", "", "", "", "ally", "", "", ""], heard);
    }
}
