using System.Diagnostics;
using static Kestrova.Tests.Contender;

namespace Kestrova.Tests;

/// <summary>Several players on one program of services. Their games run in turns, frame by frame.</summary>
public abstract class Meeting : IDisposable
{
    private protected readonly LocalServices services = new();
    private protected readonly List<Contender> all = [];

    /// <summary>More frames than a match takes: on a busy machine they may need longer than a test's patience.</summary>
    const int MaxMatchFrames = 400 * 30;

    int frames;

    public void Dispose()
    {
        all.ForEach(each => each.Dispose());
        services.Dispose();
    }

    private protected Contender Come(string name, TimeProvider? clock = null)
    {
        all.Add(new(services, name, clock));
        return all[^1];
    }

    void Frame()
    {
        services.Clock.Move(TimeSpan.FromSeconds(1 / 30.0));
        all.ForEach(each => each.Step());
        if (++frames % 30 == 0)
            all.ForEach(each => each.Settle());
    }

    private protected void Let(float seconds)
    {
        for (var frame = 0; frame < seconds * 30; frame++)
            Frame();
    }

    /// <summary>Looks after each frame of the player, so that no state goes by unseen, however short it is.</summary>
    private protected void Until(Contender contender, Func<bool> condition, string description)
    {
        var start = Stopwatch.StartNew();
        var before = frames;
        contender.Await(condition);
        for (contender.Step(); !contender.IsConditionMet; contender.Step())
        {
            if (start.Elapsed > TestTimeout.Max && frames - before > MaxMatchFrames)
                Assert.Fail($"Waited in vain for {description}. " + string.Join('\n', all.Select(each =>
                    each.Ask(() => $"{Shown} {PhotonManager.Screen} {each.Layer.State} {PhotonManager.UsersConnectedInRoom} {string.Join('\n', each.Errors)}"))));

            Thread.Sleep(1);
            Frame();
        }

        contender.Await(null);
    }

    private protected void UntilAll(Func<bool> condition, string description) => all.ForEach(each => Until(each, condition, description));

    private protected void Search(Contender contender)
    {
        contender.Do(() => Open(eScreen.MatchMaking));
        Assert.True(contender.Ask(() => contender.Session.JoinOrCreateRoom("", 5, "")));
        Until(contender, () => PhotonManager.IsUserActive, "a room");
    }
}
