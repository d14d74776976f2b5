namespace Kestrova;

/// "name = value". Any other text leaves both empty.
public sealed class Meta
{
    public readonly string name = "", value = "";

    public Meta(string expression)
    {
        if (expression.Split('=', StringSplitOptions.TrimEntries) is [var left, var right])
            (name, value) = (left, right);
    }
}
