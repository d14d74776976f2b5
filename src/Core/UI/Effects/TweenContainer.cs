namespace Kestrova;

/// <summary>Nothing in the game uses this. A motion and its arguments, kept to be played again.</summary>
public sealed class TweenContainer
{
    public delegate void TweenFunction(SceneObject target, IReadOnlyDictionary<string, object> args);

    readonly TweenFunction tweenFunction;
    readonly SceneObject target;
    readonly Dictionary<string, object> args;

    /// <summary>The arguments are copied.</summary>
    public TweenContainer(TweenFunction function, SceneObject target, IReadOnlyDictionary<string, object> args)
    {
        tweenFunction = function;
        this.target = target;
        this.args = new(args);
    }

    /// <summary><paramref name="args"/> are names and values by turns.</summary>
    public TweenContainer(TweenFunction function, SceneObject target, params object[] args)
        : this(function, target, args.Chunk(2).ToDictionary(pair => (string)pair[0], pair => pair[1])) { }

    public TweenContainer(TweenContainer other) : this(other.tweenFunction, other.target, other.args) { }

    public void Run() => tweenFunction(target, args);
}
