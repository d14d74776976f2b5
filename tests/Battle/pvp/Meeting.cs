/*
 * Base for tests in which several players meet. Come adds a player to the shared services and to
 * the lockstep that runs the games, and Search takes one into a room. Let and Until then move the
 * games on, by time or until a condition holds.
 */
using static Kestrova.Tests.Contender;

namespace Kestrova.Tests;

/// <summary>Several players on one program of services, who play with the shipped data.</summary>
public abstract class Meeting : IDisposable
{
    /// <summary>
    /// These members are private protected because Contender is internal, and a public class can't
    /// expose it through protected ones.
    /// </summary>
    private protected readonly LocalServices services = new();
    private protected readonly List<Contender> all = [];
    private protected readonly Lockstep games;

    protected Meeting() => games = new(services);

    public void Dispose()
    {
        // The players go first, since they still use the services.
        all.ForEach(each => each.Dispose());
        services.Dispose();
    }

    private protected Contender Come(string name, TimeProvider? clock = null)
    {
        var contender = new Contender(services, name, clock);
        all.Add(contender);
        games.Add(contender.Game);
        return contender;
    }

    private protected void Let(float seconds) => games.Run(seconds);

    private protected void Until(Contender contender, Func<bool> condition, string description) =>
        games.RunUntil(contender.Game, condition, description);

    private protected void UntilAll(Func<bool> condition, string description) => all.ForEach(each => Until(each, condition, description));

    private protected void Search(Contender contender)
    {
        contender.Do(() => Open(eScreen.MatchMaking));
        // True only means that the search has begun; the room itself comes some frames later,
        // hence the wait.
        Assert.True(contender.Ask(() => contender.Session.JoinOrCreateRoom("", 5, "")));
        Until(contender, () => PhotonManager.IsUserActive, "a room");
    }
}
