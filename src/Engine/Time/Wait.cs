namespace Engine;

enum WaitFor : byte { Frame, EndOfFrame, Seconds, RealSeconds, Operation }

/// <summary>Something that a task can wait for: another task, a web request, a loading scene.</summary>
public interface IOperation
{
    bool HasEnded { get; }
}

/// <summary>What a task yields. It holds no state and may be shared.</summary>
public readonly struct Wait
{
    internal readonly WaitFor Kind;
    internal readonly float Length;
    internal readonly IOperation? Operation;

    Wait(WaitFor kind, float length = 0, IOperation? operation = null)
    {
        Kind = kind;
        Length = length;
        Operation = operation;
    }

    public static Wait NextFrame => new(WaitFor.Frame);
    public static Wait EndOfFrame => new(WaitFor.EndOfFrame);
    public static Wait Seconds(float seconds) => new(WaitFor.Seconds, seconds);
    public static Wait RealSeconds(float seconds) => new(WaitFor.RealSeconds, seconds);
    public static Wait Until(IOperation operation) => new(WaitFor.Operation, 0, operation);
}
