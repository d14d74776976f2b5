/*
 * Sets up one LocalServices and the players who connect to it, whose games one Lockstep moves
 * forward together. AddPlayer enters a contender in both the list and the lockstep; the Run
 * methods then advance the games until a condition holds in a given contender's game.
 */
using static Kestrova.Tests.Contender;

namespace Kestrova.Tests;

/// <summary>Several players on one program of services, who play with the shipped data.</summary>
public abstract class MultiplayerTest : IDisposable
{
    private protected readonly LocalServices services = new();
    private protected readonly List<Contender> contenders = [];
    private protected readonly Lockstep games;

    protected MultiplayerTest() => games = new(services);

    public virtual void Dispose()
    {
        // Players go first, while the services they are connected to still exist.
        contenders.ForEach(each => each.Dispose());
        services.Dispose();
    }

    private protected Contender AddPlayer(string name, TimeProvider? clock = null)
    {
        var contender = new Contender(services, name, clock);
        contenders.Add(contender);
        games.Add(contender.Game);
        return contender;
    }

    private protected void RunAll(float seconds) => games.Run(seconds);

    private protected void RunUntil(Contender contender, Func<bool> condition, string description) =>
        games.RunUntil(contender.Game, condition, description);

    /// <summary>
    /// Waits for one player after the other, so the condition need not hold for all at the same
    /// moment.
    /// </summary>
    private protected void RunUntilAll(Func<bool> condition, string description) => contenders.ForEach(each => RunUntil(each, condition, description));

    private protected void EnterMatchmaking(Contender contender)
    {
        contender.Do(() => Open(eScreen.MatchMaking));
        Assert.True(contender.Ask(() => contender.Session.JoinOrCreateRoom("", 5, "")));
        RunUntil(contender, () => PhotonManager.IsUserActive, "a room");
    }
}
