namespace Kestrova;

/// <summary>Nothing in the game uses this. "name = value". Any other text leaves both empty.</summary>
public sealed class Meta
{
    public readonly string name = "";
    public readonly string value = "";

    public Meta(string expression)
    {
        if (expression.Split('=', StringSplitOptions.TrimEntries) is [var left, var right])
        {
            name = left;
            value = right;
        }
    }
}
