using System.Diagnostics;
using static Kestrova.Tests.Contender;

namespace Kestrova.Tests;

/// <summary>Several players on one program of services. Their games run in turns, frame by frame.</summary>
public abstract class Meeting : IDisposable
{
    private protected readonly LocalServices services = new();
    private protected readonly List<Contender> all = [];

    /// <summary>More frames than a match takes: on a busy machine they may need longer than a test's patience.</summary>
    const int LongMatch = 400 * 30;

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
    private protected void Until(Contender one, Func<bool> holds, string what)
    {
        var start = Stopwatch.StartNew();
        var before = frames;
        one.Await(holds);
        for (one.Step(); !one.IsReached; one.Step())
        {
            if (start.Elapsed > Patience.Longest && frames - before > LongMatch)
                Assert.Fail($"Waited in vain for {what}. " + string.Join('\n', all.Select(each =>
                    each.Ask(() => $"{Shown} {PhotonManager.Screen} {each.Layer.State} {PhotonManager.UsersConnectedInRoom} {string.Join('\n', each.Errors)}"))));

            Thread.Sleep(1);
            Frame();
        }

        one.Await(null);
    }

    private protected void UntilAll(Func<bool> holds, string what) => all.ForEach(each => Until(each, holds, what));

    private protected void Search(Contender one)
    {
        one.Do(() => Open(eScreen.MatchMaking));
        Assert.True(one.Ask(() => one.Session.JoinOrCreateRoom("", 5, "")));
        Until(one, () => PhotonManager.IsUserActive, "a room");
    }
}
